import type { ReactNode } from "react";
import css from "./setting_group.module.css";

/** Lines of the settings that belong together, below a band. */
export const SettingGroup = ({ children }: { children: ReactNode }) => <ul className={css.group}>{children}</ul>;
