import { type ReactNode, useEffect, useEffectEvent, useRef } from "react";
import css from "./marquee.module.css";

interface MarqueeWidgetProps {
  /** How long it stands still first, in milliseconds. */
  delay: number;
  /** Called once, when its end has come into sight. */
  onFinish?: () => void;
  className?: string;
  children: ReactNode;
}

/** The time for one pixel, in milliseconds. */
const PACE = 30;

/** A row that may be wider than its place: it moves from its start to its end, once. */
export function MarqueeWidget({ delay, onFinish, className = "", children }: MarqueeWidgetProps) {
  const row = useRef<HTMLSpanElement>(null);
  const finish = useEffectEvent(() => onFinish?.());
  useEffect(() => {
    const { offsetWidth, parentElement } = row.current!;
    const way = offsetWidth - parentElement!.clientWidth;
    const options = { delay, duration: (way + 1) * PACE, fill: "forwards" } as const;
    const run = row.current!.animate({ transform: ["none", `translateX(${-way}px)`] }, options);
    run.onfinish = () => finish();
    return () => run.cancel();
  }, []);
  return (
    <span className={`${css.window} ${className}`}>
      <span ref={row} className={css.row}>
        {children}
      </span>
    </span>
  );
}
