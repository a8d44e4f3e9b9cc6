import type { ReactNode } from "react";
import css from "./level_card.module.css";

interface LevelCardProps {
  /** What the level takes, and how far the reader is. */
  condition: ReactNode;
  progress?: ReactNode;
  /** Over what it brings. */
  title: string;
  children: ReactNode;
}

export const LevelCard = ({ condition, progress, title, children }: LevelCardProps) => (
  <div className={css.card}>
    <h3>达成条件</h3>
    <div className={css.condition}>
      {condition}
      {progress}
    </div>
    <h3 className={css.benefits}>{title}</h3>
    {children}
  </div>
);

export const Condition = ({ children }: { children: ReactNode }) => <p className={css.text}>{children}</p>;

export const Line = ({ title, children }: { title?: string; children: ReactNode }) => (
  <div className={css.line}>
    {title && <h4>{title}</h4>}
    <p>{children}</p>
  </div>
);
