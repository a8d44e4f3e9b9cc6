import type { MouseEvent } from "react";
import { useHastyTap } from "#components/gesture/hasty_tap.ts";
import type { Size } from "#packages/kt_ui/units.ts";
import css from "./primary_button.module.css";

interface PrimaryButtonProps {
  active: boolean;
  text: string;
  fontSize: Size;
  width: Size;
  height: Size;
  /** Absent: the light font of the interface. */
  fontFamily?: string;
  onTap?: () => void;
}

/** One of several choices: a pill that is coloured while it is the chosen one. */
export function PrimaryButton({ active, text, onTap, ...style }: PrimaryButtonProps) {
  const isHasty = useHastyTap(text);
  const tap = (event: MouseEvent) => {
    event.stopPropagation(); // the row around it has a tap of its own
    if (!isHasty(event)) onTap?.();
  };
  return (
    <button type="button" className={css.button} style={style} aria-pressed={active} onClick={tap}>
      {text}
    </button>
  );
}
