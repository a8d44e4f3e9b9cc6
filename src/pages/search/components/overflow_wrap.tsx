import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { Chevron } from "./chevron.tsx";
import { fold } from "./fold.ts";
import css from "./overflow_wrap.module.css";

const LINES = 2;
/** Parts of a pixel go missing between what is measured and what is laid out. */
const MISSING = 0.1;
const EXPANSION: KeyframeAnimationOptions = { duration: 250, easing: "ease-in-out" };

interface OverflowWrapProps {
  /** Short items, such as words. */
  children: readonly ReactNode[];
  /** Always stands behind the last item that shows. Absent: a button that unfolds the others; null: nothing. */
  overflowView?: ReactNode;
}

/** Shows each item that has a place in the first two lines, and lets nobody reach the others. */
function arrange(box: HTMLElement, tail: HTMLElement | null, isOptional: boolean) {
  const items = Array.from(box.children).filter((item) => item !== tail) as HTMLElement[];
  for (const { style } of items) style.maxWidth = "";
  if (tail) tail.hidden = false;
  const widths = items.map((item) => item.getBoundingClientRect().width);
  const tailWidth = tail ? tail.getBoundingClientRect().width + 2 * MISSING : 0; // without this room the button may fall to the hidden lines
  const gap = Number.parseFloat(getComputedStyle(box).columnGap);
  const room = box.getBoundingClientRect().width + MISSING;
  if (!isOptional) widths.push(tailWidth);
  const { count, last } = fold({ widths, tail: tailWidth, gap, room, lines: LINES });
  if (tail) tail.hidden = isOptional && count === items.length;
  for (const [i, { style }] of items.entries()) {
    style.position = i < count ? "" : "absolute"; // where it would still have room beside the tail, it counted as seen
    style.visibility = i < count ? "" : "hidden";
    if (i === count - 1 && last) style.maxWidth = `${last}px`;
  }
}

/** Short items in lines, like words. What doesn't fit into two lines is folded away. */
export function OverflowWrap({ children, overflowView }: OverflowWrapProps) {
  const box = useRef<HTMLDivElement>(null);
  const tail = useRef<HTMLDivElement>(null);
  const [foldedHeight, setFoldedHeight] = useState<number>();
  const isExpanded = foldedHeight !== undefined;
  const isOptional = overflowView === undefined;

  useLayoutEffect(() => {
    if (isExpanded) return;
    const observer = new ResizeObserver(() => arrange(box.current!, tail.current, isOptional));
    for (const view of [box.current!, ...box.current!.children]) observer.observe(view); // a font may come late
    return () => observer.disconnect();
  }, [children, isExpanded, isOptional]);

  useLayoutEffect(() => {
    if (!isExpanded) return;
    const wrap = box.current!;
    for (const item of wrap.children) item.removeAttribute("style");
    wrap.animate({ height: [`${foldedHeight}px`, `${wrap.offsetHeight}px`] }, EXPANSION);
  }, [foldedHeight, isExpanded]);

  return (
    <div ref={box} className={`${css.wrap} ${isExpanded ? "" : css.folded}`}>
      {children.map((item, i) => (
        <div key={i} className={css.item}>
          {item}
        </div>
      ))}
      {!isExpanded && overflowView !== null && (
        <div ref={tail}>
          {overflowView ?? (
            <button
              type="button"
              className={css.more}
              aria-label="展开全部"
              onClick={() => setFoldedHeight(box.current!.offsetHeight)}
            >
              <Chevron />
            </button>
          )}
        </div>
      )}
    </div>
  );
}
