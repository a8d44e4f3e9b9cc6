import css from "./tips_button.module.css";

interface TipsButtonProps {
  text?: string;
  type: "primary" | "normal";
}

/** A small tag in the shape of a speech bubble. */
export const TipsButton = ({ text, type }: TipsButtonProps) => (
  <span className={`${css.tips} ${css[type]}`}>
    <svg className={css.tail} viewBox="0 0 7 4" aria-hidden="true">
      <path d="M1 .4V3.2a.2.2 0 0 0 .35.15L6.6 .4" />
    </svg>
    <span className={css.text}>{text}</span>
  </span>
);
