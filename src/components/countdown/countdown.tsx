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
  const [now, setNow] = useState(Date.now);
  const [started, setStarted] = useState({ duration, since, at: since ?? now });
  if (started.duration !== duration || started.since !== since) {
    const time = Date.now();
    setNow(time);
    setStarted({ duration, since, at: since ?? time });
  }
  // By the clock, as timers stand still while the app sleeps.
  const ticks = Math.max(0, Math.round((now - started.at) / SECOND));
  const isOver = ticks * SECOND >= duration;
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setNow(Date.now()), SECOND);
    return () => clearInterval(timer);
  }, [isOver, started]);
  return builder(duration - Math.min(ticks, Math.ceil(duration / SECOND)) * SECOND);
}
