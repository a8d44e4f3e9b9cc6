import type { Color } from "#core/theme/string_color.ts";
import { useReader } from "#core/user/reader.ts";
import { BookShortageView } from "./book_shortage_view.tsx";
import { ReadDurationView } from "./read_duration_view.tsx";
import css from "./shelf_top_view.module.css";

interface ShelfTopViewProps {
  /** Told the colour that goes with the book in front. */
  onColor: (color: Color) => void;
}

/** The strip above the books: what to read next, and today's reading time. */
export const ShelfTopView = ({ onColor }: ShelfTopViewProps) => (
  <div className={css.strip}>
    <BookShortageView key={useReader()} onColor={onColor} />
    <i className={css.line} />
    <ReadDurationView />
  </div>
);
