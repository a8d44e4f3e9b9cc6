import { useEffect, useState } from "react";
import css from "./switcher.module.css";

const SLIDE = 250;

interface SwitcherProps {
  value: boolean;
  /** Gets the new state. */
  onTap: (isOn: boolean) => void;
  /** What it switches, for screen readers. */
  label?: string;
}

/** An on/off switch. It keeps its own state; the owner's `value` counts when the owner changes it. */
export function Switcher({ value, onTap, label }: SwitcherProps) {
  const [isOn, setOn] = useState(value);
  const [ownersValue, setOwnersValue] = useState(value);
  const [isSliding, setSliding] = useState(false);
  if (ownersValue !== value) {
    setOwnersValue(value);
    if (isOn !== value) {
      setOn(value);
      setSliding(false); // it jumps
    }
  }
  useEffect(() => {
    if (!isSliding) return;
    const timer = setTimeout(() => setSliding(false), SLIDE);
    return () => clearTimeout(timer);
  }, [isSliding]);

  const tap = () => {
    if (isSliding) return;
    setOn(!isOn);
    setSliding(true);
    onTap(!isOn);
  };
  return (
    <button
      type="button"
      role="switch"
      aria-checked={isOn}
      aria-label={label}
      className={`${css.switcher} ${isSliding ? css.sliding : ""}`}
      onClick={tap}
    />
  );
}
