import css from "./ugc_inputer.module.css";

/** What the reader answers, in two lines at most. */
export const UgcInputerQuote = ({ text }: { text: string }) => (
  <blockquote className={css.quote}>
    <p>{text}</p>
  </blockquote>
);
