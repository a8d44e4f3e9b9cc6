import type { ReactNode } from "react";
import { Switcher } from "#components/switcher/switcher.tsx";
import css from "./debug_switch.module.css";

interface DebugSwitchProps {
  label: string;
  value: boolean;
  onTap: (isOn: boolean) => void;
  /** What stands beside it. */
  children: ReactNode;
}

/** A row of the developer's settings. */
export const DebugSwitch = ({ children, ...switcher }: DebugSwitchProps) => (
  <div className={css.row}>
    {children}
    <Switcher {...switcher} />
  </div>
);
