import { type KeyboardEvent, type MouseEventHandler, type ReactNode, type SyntheticEvent, useState } from "react";
import { Throttler } from "./throttler.ts";

interface ThrottleGestureDetectorProps {
  /** The least time between two taps. */
  milliseconds: number;
  onTap?: () => void;
  /** Names it when its content is a picture. */
  label?: string;
  className?: string;
  /** Comes before the area takes the focus. */
  onMouseDown?: MouseEventHandler;
  children?: ReactNode;
}

/** An area whose double tap counts as one. It may hold buttons of its own. */
export function ThrottleGestureDetector({
  milliseconds,
  onTap,
  label,
  className,
  onMouseDown,
  children,
}: ThrottleGestureDetectorProps) {
  const [throttler] = useState(() => new Throttler(milliseconds));
  const tap = (event: SyntheticEvent) => {
    event.stopPropagation(); // the row around it has a tap of its own
    throttler.run(onTap);
  };
  const press = (event: KeyboardEvent) => {
    if (event.key === "Enter" && event.target === event.currentTarget) tap(event);
  };
  return (
    // biome-ignore lint/a11y/useSemanticElements: a button may hold no other buttons
    <div
      role="button"
      tabIndex={0}
      aria-label={label}
      className={className}
      onMouseDown={onMouseDown}
      onClick={tap}
      onKeyDown={press}
    >
      {children}
    </div>
  );
}
