import type { CSSProperties, KeyboardEvent, MouseEvent, ReactNode } from "react";
import { useLongPress } from "#components/gesture/long_press.ts";

interface TapAreaProps {
  onTap?: () => void;
  /** It was held for a while. */
  onLongPress?: () => void;
  className?: string;
  style?: CSSProperties;
  children: ReactNode;
}

/** A row or card that takes taps everywhere, and may hold buttons of its own. It says by `TapName` what it is. */
export function TapArea({ onTap, onLongPress, ...area }: TapAreaProps) {
  const tap = (event: MouseEvent) => {
    event.stopPropagation(); // the card around it may lead elsewhere
    onTap?.();
  };
  // biome-ignore lint/a11y: `TapName` is what keyboards and screen readers use
  return <div {...area} {...useLongPress(onLongPress)} onClick={onTap && tap} />;
}

interface TapNameProps {
  className?: string;
  children: ReactNode;
}

const press = ({ key, currentTarget }: KeyboardEvent<HTMLElement>) => key === "Enter" && currentTarget.click();

/** The name in a `TapArea`: the link by which it is reached without touch. */
export const TapName = (props: TapNameProps) => (
  // biome-ignore lint/a11y: held for long, a link with an address would open the browser's menu
  <span role="link" tabIndex={0} {...props} onKeyDown={press} />
);
