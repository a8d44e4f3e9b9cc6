import type { ReactNode } from "react";
import { ThrottleGestureDetector } from "#components/gesture/throttle_gesture_detector.tsx";
import css from "./footer_input_btn.module.css";

interface FooterInputBtnProps {
  placeholder: string;
  /** The least time between two taps, in milliseconds. */
  calm?: number;
  onTap: () => void;
  /** Buttons at its end. */
  actions?: ReactNode;
  /** The field stands out from the bar. */
  isPill?: boolean;
}

/** The bar at the bottom of a page that looks like a field, and opens the sheet to write in. */
export const FooterInputBtn = ({ placeholder, calm = 100, onTap, actions, isPill }: FooterInputBtnProps) => (
  <div className={css.bar}>
    <ThrottleGestureDetector
      milliseconds={calm}
      onTap={onTap}
      className={isPill ? `${css.field} ${css.pill}` : css.field}
    >
      {placeholder}
    </ThrottleGestureDetector>
    {actions}
  </div>
);
