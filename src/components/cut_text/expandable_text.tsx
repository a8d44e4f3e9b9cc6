import css from "./expandable_text.module.css";
import { markCut } from "./mark_cut.ts";

interface ExpandableTextProps {
  text: string;
  isOpen: boolean;
  onToggle: () => void;
  /** The most lines while it is open; absent: any number. */
  maxLines?: number;
  className?: string;
}

/** Somebody's words in two lines. A tap shows the rest, and hides it again. */
export function ExpandableText({ text, isOpen, onToggle, maxLines, className = "" }: ExpandableTextProps) {
  return (
    <button type="button" className={`${css.area} ${className}`} aria-expanded={isOpen} onClick={onToggle}>
      <span
        key={text}
        ref={isOpen ? undefined : markCut}
        className={css.text}
        style={{ WebkitLineClamp: isOpen ? maxLines : 2 }}
      >
        {text}
      </span>
    </button>
  );
}
