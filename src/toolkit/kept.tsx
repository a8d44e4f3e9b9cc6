import type { ReactNode } from "react";
import css from "./kept.module.css";

/** Keeps a page alive, with its state and scroll positions, while another is shown in its place. */
export function Kept({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  return (
    <div className={css.kept} hidden={!isShown}>
      {children}
    </div>
  );
}
