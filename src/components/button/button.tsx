import type { MouseEvent, ReactNode } from "react";
import { useHastyTap } from "#components/gesture/hasty_tap.ts";
import type { Size } from "#packages/kt_ui/units.ts";
import css from "./button.module.css";

export interface ButtonProps {
  corner?: "round" | "rect";
  mode?: "linear" | "outline";
  /** Sets the least height and width, the padding and the font size; "none" leaves all that to the content. */
  size?: "min" | "sm" | "md" | "lg" | "max" | "none";
  skin?: "primary" | "normal" | "hollow";
  /** A fixed width, without padding. */
  width?: Size;
  icon?: ReactNode;
  text?: string;
  /** A small second line. */
  subText?: string;
  disabled?: boolean;
  /** Lies under the faded button while it is disabled. */
  disabledColor?: string;
  onTap?: () => void;
  /** Takes the place of icon and texts. */
  children?: ReactNode;
}

/** The module's text button, coloured by the theme. */
export function Button({ corner = "round", mode = "outline", size = "md", skin = "normal", ...props }: ButtonProps) {
  const { width, icon, text, subText, disabled = false, disabledColor, onTap, children } = props;
  const isHasty = useHastyTap(text);
  const tap = (event: MouseEvent) => {
    event.stopPropagation(); // the row around it has a tap of its own
    if (!isHasty(event)) onTap?.();
  };
  const isDrawnUnder = disabled && disabledColor;
  const button = (
    <button
      type="button"
      className={[css.button, css[corner], css[mode], css[skin], css[size]].join(" ")}
      style={width ? { width, minWidth: 0, paddingInline: 0 } : undefined}
      disabled={disabled}
      onClick={tap}
    >
      {children ?? (
        <>
          <span className={css.label}>
            {icon}
            {text}
          </span>
          {subText && <span className={css.subText}>{subText}</span>}
        </>
      )}
    </button>
  );
  if (!isDrawnUnder) return button;
  return (
    <span className={`${css.under} ${css[corner]}`} style={{ width, background: disabledColor }}>
      {button}
    </span>
  );
}
