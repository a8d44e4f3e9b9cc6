import css from "./preview_tip.module.css";

/** At the left edge of pages that can be swiped up, with the words below each other. */
export const PreviewTip = ({ text, isShown }: { text: string; isShown: boolean }) => (
  <div className={css.tip} data-shown={isShown}>
    <svg viewBox="0 0 8 4" aria-hidden="true">
      <path d="M.7 3.4 4 .6l3.3 2.8" />
    </svg>
    <span>{text}</span>
  </div>
);
