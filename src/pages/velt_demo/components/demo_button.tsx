import css from "./demo_button.module.css";

/** Sets off what cannot be seen standing still. */
export const DemoButton = ({ label, onTap }: { label: string; onTap: () => void }) => (
  <button type="button" className={css.button} onClick={onTap}>
    {label}
  </button>
);
