import type { ReactNode } from "react";
import css from "./sample.module.css";

interface SampleProps {
  /** What is to be seen, in a word or two. */
  title?: string;
  /** Uses the page's whole width. */
  isWide?: boolean;
  children: ReactNode;
}

/** One case of a component in the gallery. */
export function Sample({ title, isWide = false, children }: SampleProps) {
  return (
    <div className={css.sample}>
      {title && <h3 className={css.title}>{title}</h3>}
      <div className={isWide ? undefined : css.row}>{children}</div>
    </div>
  );
}
