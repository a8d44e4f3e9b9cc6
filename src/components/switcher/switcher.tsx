import css from "./switcher.module.css";

interface SwitcherProps {
  value: boolean;
  /** Gets the state that the reader wants. The switch moves when its owner gives it that value. */
  onTap: (isOn: boolean) => void;
  /** What it switches, for screen readers. */
  label?: string;
}

/** An on/off switch. It shows what it is given. */
export const Switcher = ({ value, onTap, label }: SwitcherProps) => (
  <button
    type="button"
    role="switch"
    aria-checked={value}
    aria-label={label}
    className={css.switcher}
    onClick={() => onTap(!value)}
  />
);
