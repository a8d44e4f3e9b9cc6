import type { CSSProperties, KeyboardEvent, MouseEvent, ReactNode, Ref } from "react";
import { useLongPress } from "#components/gesture/long_press.ts";

interface TapAreaProps {
  onTap?: () => void;
  /** It was held for a while. */
  onLongPress?: () => void;
  ref?: Ref<HTMLDivElement>;
  className?: string;
  style?: CSSProperties;
  children: ReactNode;
}

/** What takes taps for itself: all but the names by which an area is reached. */
const CONTROL = "button, a, input, textarea, [role=button], [role=link]:not([data-taps])";

/** A row or card that takes taps everywhere but on the buttons in it. It says by `TapName` what it is. */
export function TapArea({ onTap, onLongPress, ...area }: TapAreaProps) {
  const tap = (event: MouseEvent) => {
    event.stopPropagation(); // the card around it may lead elsewhere
    const control = (event.target as Element).closest(CONTROL);
    if (!control || !event.currentTarget.contains(control)) onTap?.();
  };
  // biome-ignore lint/a11y: `TapName` is what keyboards and screen readers use
  return <div {...area} {...useLongPress(onLongPress)} onClick={onTap && tap} />;
}

interface TapNameProps {
  className?: string;
  children: ReactNode;
}

const press = ({ key, currentTarget }: KeyboardEvent<HTMLElement>) => key === "Enter" && currentTarget.click();

/**
 * What makes a text the link by which its `TapArea` is reached without touch. It has no address: held for long, that would
 * open the browser's menu.
 */
export const asTapName = { role: "link", tabIndex: 0, "data-taps": "area", onKeyDown: press };

/** The name in a `TapArea`: the link by which it is reached without touch. */
export const TapName = (props: TapNameProps) => <span {...asTapName} {...props} />;
