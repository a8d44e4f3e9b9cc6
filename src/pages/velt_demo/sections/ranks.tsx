/*
 * Fetches two ranking lists through one hook and lays slices of them out in the different rank
 * components. The first list feeds the plain rank items and the two grouped layouts, the second
 * the author items. Both start empty, so the samples fill in as each response arrives.
 */
import { useEffect, useState } from "react";
import { Book } from "#components/book_item/book.ts";
import { AuthorRankBookItem, RankBookItem } from "#components/book_item/rank_book_item.tsx";
import { BookItemsRankSimple, BookItemsRankTop1Col1 } from "#components/book_item/rank_book_items.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { Grid } from "#components/grid/grid.tsx";
import { api } from "#pages/book_store/services/api.ts";
import { Sample } from "../components/sample.tsx";

/**
 * Paired by position with the first six books below, so each row shows a different score key. Keep
 * the length equal to that slice, or the extra rows get undefined.
 */
const SCORES = ["popularity", "monthticket", "time", "money", "redbean", "words"];

/**
 * Returns an empty array at first and the decoded first page once the request resolves. Each call
 * holds its own state, so the two lists load independently.
 */
function useRank(rankId: string) {
  const [books, setBooks] = useState<Book[]>([]);
  // The dependency on rankId makes a changed id fetch again; the same id does not.
  useEffect(() => {
    const query = { tagId: "-1", rankId, pageIndex: 1 };
    void api.getRankBookList(query).then(({ data }) => setBooks(Book.multipleDecode(data.items)));
  }, [rankId]);
  return books;
}

export default function Ranks() {
  const books = useRank("Red_Bean");
  // Books 8 to 10 of this list are shown, but the index handed to each item counts from 0 within
  // the slice.
  const authors = useRank("Author_Like");
  return (
    <ReportableBooks>
      <Sample title="RankBookItem" isWide>
        {books.slice(0, 6).map((book, i) => (
          <RankBookItem key={book.bookId} book={book} fields={{ rankIconKey: SCORES[i] }} />
        ))}
      </Sample>
      <Sample title="AuthorRankBookItem" isWide>
        {authors.slice(8, 11).map((book, i) => (
          <AuthorRankBookItem key={book.bookId} book={book} index={i} />
        ))}
      </Sample>
      <Sample title="BookItemsRankSimple" isWide>
        <BookItemsRankSimple items={books.slice(0, 8)} />
      </Sample>
      <Sample title="BookItemsRankTop1Col1" isWide>
        <Grid columns={2} separator={BookItemsRankTop1Col1.itemDivider}>
          <BookItemsRankTop1Col1 rankName="勤奋榜" items={books.slice(0, 4)} />
          <BookItemsRankTop1Col1 rankName="畅销榜" items={books.slice(4, 8)} />
        </Grid>
      </Sample>
    </ReportableBooks>
  );
}
