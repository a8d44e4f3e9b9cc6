import { type ReactNode, useEffect, useState } from "react";

const SECOND = 1000;

interface CountdownProps {
  /** The time left at the start, in milliseconds. */
  duration: number;
  /** When that was so (`Date.now()`); absent: when the count-down is first shown. Rows of long lists give it. */
  since?: number;
  builder: (remaining: number) => ReactNode;
}

/** Counts down once a second to zero. */
export function Countdown({ duration, since, builder }: CountdownProps) {
  const start = () => {
    const now = Date.now();
    return { duration, since, at: since ?? now, now };
  };
  const [count, setCount] = useState(start);
  if (count.duration !== duration || count.since !== since) setCount(start);

  // By the clock, as timers stand still while the app sleeps.
  const ticks = Math.max(0, Math.round((count.now - count.at) / SECOND));
  const isOver = ticks * SECOND >= duration;
  useEffect(() => {
    if (isOver) return;
    const tick = () =>
      setCount((count) => {
        const now = Date.now();
        const setBack = now < count.now ? count.now + SECOND - now : 0; // the phone's clock
        return { ...count, at: count.at - setBack, now };
      });
    const timer = setInterval(tick, SECOND);
    return () => clearInterval(timer);
  }, [isOver, duration, since]);
  return builder(duration - Math.min(ticks, Math.ceil(duration / SECOND)) * SECOND);
}
