import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import css from "./switcher.module.css";

/** So long it moves, in milliseconds, and takes no other tap: a hasty second one would undo the first. */
const MOVE = 250;

interface SwitcherProps {
  value: boolean;
  /** Gets the state that the reader wants. The switch moves when its owner gives it that value. */
  onTap: (isOn: boolean) => void;
  /** What it switches, for screen readers. */
  label?: string;
}

/** An on/off switch. It shows what it is given. */
export function Switcher({ value, onTap, label }: SwitcherProps) {
  const taps = useOneAtATime();
  const tap = async () => {
    onTap(!value);
    await wait(MOVE);
  };
  return (
    <button
      type="button"
      role="switch"
      aria-checked={value}
      aria-label={label}
      className={css.switcher}
      onClick={() => void taps.run(tap)}
    />
  );
}
