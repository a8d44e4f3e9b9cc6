/*
 * Shows each book item component with several sets of fields, using books from one shared list.
 * The list is cut up by position, so that no book appears twice.
 */
import { BookFields } from "#components/book_item/book_fields.ts";
import { ColorfulLeftToRightBookItem } from "#components/book_item/colorful_left_to_right_book_item.tsx";
import { HalfLeftToRightBookItem } from "#components/book_item/half_left_to_right_book_item.tsx";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { TopToBottomBookItem } from "#components/book_item/top_to_bottom_book_item.tsx";
import { Sample } from "../components/sample.tsx";
import { useBooks } from "../services/use_books.ts";

/**
 * Each string is parsed into fields and also serves as the React key, so the strings within one
 * list must differ.
 */
const ROWS = [
  "authorName,bookStatus,wordsCount,tags",
  "bookStatus,wordsCount,tags,unlike,reason",
  "authorName,wordsCount,addBookshelf,rankTag",
  "outlineTags,lastUpdateTime,vipTime,label,unlike",
];
const HALVES = ["authorName,tags", "authorName,rankTag", "recommend", "tags"];
const COLUMNS = ["authorName", "tags,unlike", "authorName,rankTag", "tags"];

export default function BookItems() {
  const books = useBooks();
  // Draws nothing until books are there. The lookups below are by fixed index and need at least 13
  // books.
  if (!books.length) return null;
  // The first four books go to ROWS. Of the rest, 0 to 3 go to HALVES, 4 to 7 to COLUMNS and 8 to
  // the colourful item, which is book 12 of the full list. The 4 added to the index below is the
  // length of HALVES, so a longer HALVES has to move it.
  const rest = books.slice(ROWS.length);
  return (
    <ReportableBooks>
      <Sample title="LeftToRightBookItem" isWide>
        {ROWS.map((names, i) => (
          <LeftToRightBookItem key={names} book={books[i]!} index={i} fields={BookFields.fromString(names)} />
        ))}
      </Sample>
      <Sample title="HalfLeftToRightBookItem" isWide>
        <div style={{ display: "grid", gridTemplateColumns: "1fr 1fr", padding: 8 }}>
          {HALVES.map((names, i) => (
            <HalfLeftToRightBookItem key={names} book={rest[i]!} index={i} fields={BookFields.fromString(names)} />
          ))}
        </div>
      </Sample>
      <Sample title="TopToBottomBookItem" isWide>
        <div style={{ display: "flex", justifyContent: "space-between", padding: "0 10px" }}>
          {COLUMNS.map((names, i) => (
            <TopToBottomBookItem key={names} book={rest[i + 4]!} index={i} fields={BookFields.fromString(names)} />
          ))}
        </div>
      </Sample>
      <Sample title="ColorfulLeftToRightBookItem" isWide>
        <div style={{ padding: "0 16px" }}>
          <ColorfulLeftToRightBookItem book={rest[8]!} index={0} />
        </div>
      </Sample>
    </ReportableBooks>
  );
}
