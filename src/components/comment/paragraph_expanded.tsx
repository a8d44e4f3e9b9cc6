import { type MouseEvent, useState } from "react";
import { markCut } from "#components/cut_text/mark_cut.ts";
import css from "./paragraph_expanded.module.css";

interface ParagraphExpandedProps {
  text: string;
  /** A tap shows the whole paragraph; else it does what `onTap` says. */
  canExpand?: boolean;
  onTap?: () => void;
}

/** The paragraph that a comment is about, in two lines. */
export function ParagraphExpanded({ text, canExpand = false, onTap }: ParagraphExpandedProps) {
  const [isExpanded, setExpanded] = useState(false);
  if (!text) return null;
  const tap = (event: MouseEvent) => {
    event.stopPropagation(); // the comment around it leads elsewhere
    if (canExpand) setExpanded(!isExpanded);
    else onTap?.();
  };
  return (
    <button type="button" className={css.paragraph} aria-expanded={canExpand ? isExpanded : undefined} onClick={tap}>
      <span ref={isExpanded ? undefined : markCut} className={isExpanded ? undefined : css.cut}>
        {text}
      </span>
    </button>
  );
}
