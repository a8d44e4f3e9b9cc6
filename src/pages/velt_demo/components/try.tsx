import css from "./try.module.css";

/** Sets off what cannot be seen standing still. */
export const Try = ({ text, onTap }: { text: string; onTap: () => void }) => (
  <button type="button" className={css.try} onClick={onTap}>
    {text}
  </button>
);
