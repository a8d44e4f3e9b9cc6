import type { ReactNode } from "react";
import css from "./alert.module.css";

interface AlertProps {
  title: string;
  content?: string;
  buttons: ReactNode;
}

export function Alert({ title, content, buttons }: AlertProps) {
  return (
    <div className={css.alert}>
      <h2 className={css.title}>{title}</h2>
      {content !== undefined && <p className={css.content}>{content}</p>}
      <div className={css.buttons}>{buttons}</div>
    </div>
  );
}
