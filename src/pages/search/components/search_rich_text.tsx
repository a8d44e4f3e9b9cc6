import { Fragment } from "react";
import css from "./search_rich_text.module.css";

interface SearchRichTextProps {
  text: string;
  keyword?: string;
}

/** No name holds the keyword so often; what else comes is cut there, as each place costs an element. */
const MOST = 100;

/** A text in which the keyword stands out wherever it occurs. */
export const SearchRichText = ({ text, keyword }: SearchRichTextProps) => (
  <span className={css.text}>
    {keyword
      ? text.split(keyword, MOST).map((piece, i) => (
          <Fragment key={i}>
            {i > 0 && <mark className={css.keyword}>{keyword}</mark>}
            {piece}
          </Fragment>
        ))
      : text}
  </span>
);
