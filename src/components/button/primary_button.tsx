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
  return (
    <button type="button" className={css.button} style={style} aria-pressed={active} onClick={onTap}>
      {text}
    </button>
  );
}
