/*
 * Shows the ready-made arrangements of book items, each with its own stretch of one shared book
 * list.
 */
import {
  BookItemsCol1,
  BookItemsCol2,
  BookItemsCol4,
  BookItemsRow1,
  BookItemsTop1Col2,
  BookItemsTop1Col4,
} from "#components/book_item/book_items.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { Sample } from "../components/sample.tsx";
import { useBooks } from "../services/use_books.ts";

export default function BookLayouts() {
  const books = useBooks();
  // The slices follow on from one another, from 0 to 42, so no position is used twice; making one
  // longer means moving those after it. With fewer books, slice gives shorter or empty arrays
  // rather than undefined entries, so the layouts are drawn even before books arrive.
  return (
    <ReportableBooks>
      <Sample title="BookItemsTop1Col4" isWide>
        <BookItemsTop1Col4 items={books.slice(0, 5)} />
      </Sample>
      <Sample title="BookItemsTop1Col2" isWide>
        <BookItemsTop1Col2 items={books.slice(5, 10)} />
      </Sample>
      <Sample title="BookItemsCol1" isWide>
        <BookItemsCol1 items={books.slice(10, 12)} />
      </Sample>
      <Sample title="BookItemsCol2, recommend" isWide>
        <BookItemsCol2 items={books.slice(12, 16)} fields={{ recommend: true }} />
      </Sample>
      <Sample title="BookItemsCol4, rankTag" isWide>
        <BookItemsCol4 items={books.slice(16, 22)} fields={{ authorName: true, rankTag: true }} />
      </Sample>
      <Sample title="BookItemsRow1" isWide>
        <BookItemsRow1 items={books.slice(22, 32)} />
      </Sample>
      <Sample title="BookItemsRow1, tags" isWide>
        <BookItemsRow1 items={books.slice(32, 42)} fields={{ tags: true }} />
      </Sample>
    </ReportableBooks>
  );
}
