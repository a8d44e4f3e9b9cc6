import type { ReactNode } from "react";
import type { Size } from "#packages/kt_ui/units.ts";
import css from "./alert.module.css";

interface AlertProps {
  title: string;
  content?: ReactNode;
  /** Absent: that of a short text. */
  width?: Size;
  buttons: ReactNode;
}

export function Alert({ title, content, width, buttons }: AlertProps) {
  return (
    <div className={css.alert} style={{ width }}>
      <h2 className={css.title}>{title}</h2>
      {content !== undefined && <p className={css.content}>{content}</p>}
      <div className={css.buttons}>{buttons}</div>
    </div>
  );
}
