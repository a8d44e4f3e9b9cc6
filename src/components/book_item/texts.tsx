import type { ReactNode } from "react";
import css from "./texts.module.css";

/** What is known of these facts, with dots between them. The first is cut when they don't all fit. */
export const Facts = ({ children }: { children: ReactNode[] }) => (
  <p className={`${css.text12} ${css.facts}`}>
    {children.filter(Boolean).map((fact, i) => (
      <span key={i}>{fact}</span>
    ))}
  </p>
);

interface TagsProps {
  tags: string[];
  /** Between two, in sizes of the drawing. */
  gap: 4 | 6 | 8;
}

/** Those tags of a book that fit on one line, whole. */
export const Tags = ({ tags, gap }: TagsProps) => (
  <p className={`${css.text12} ${css.tags} ${css[`gap${gap}`]}`}>{tags.join(" ")}</p>
);

/** The same with a line around each. */
export const OutlinedTags = ({ tags }: Pick<TagsProps, "tags">) => (
  <p className={`${css.text12} ${css.outlined}`}>
    {tags.map((tag, i) => (
      <span key={i}>{tag}</span>
    ))}
  </p>
);
