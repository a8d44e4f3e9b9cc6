import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./level_strip.module.css";

interface LevelStripProps {
  /** By level, from the lowest. */
  names: readonly string[];
  /** The reader's own. */
  level: number;
  isVip?: boolean;
  /** What the chosen level takes and brings. */
  children: (level: number) => ReactNode;
}

/** All levels on one line, which the reader swipes or taps. The lowest brings nothing, so the next one stands for it. */
export function LevelStrip({ names, level, isVip, children }: LevelStripProps) {
  const strip = useRef<HTMLDivElement>(null);
  const last = names.length - 1;
  const [chosen, setChosen] = useState(Math.min(Math.max(level, 1), last));
  const widthNow = () => (strip.current!.firstElementChild as HTMLElement).offsetWidth;
  const goTo = (level: number, behavior?: ScrollBehavior) =>
    strip.current!.scrollTo({ left: Math.max(level, 1) * widthNow(), behavior });
  const follow = () => setChosen(Math.min(Math.max(Math.round(strip.current!.scrollLeft / widthNow()), 1), last));

  // Readers who come back may have risen.
  useLayoutEffect(() => {
    if (strip.current) goTo(level);
  }, [level, last]);
  if (last < 1) return null;
  return (
    <>
      <div ref={strip} className={css.strip} onScroll={follow}>
        {names.map((name, i) => (
          <div key={name} className={`${css.item} ${i <= level ? css.reached : ""} ${i < level ? css.passed : ""}`}>
            <button type="button" className={css.name} aria-pressed={i === chosen} onClick={() => goTo(i, "smooth")}>
              {isVip && <SvgIcon name="resources/icons/crown.svg" width={ppx(10)} />}
              {name}
            </button>
          </div>
        ))}
      </div>
      {children(chosen)}
    </>
  );
}
