/*
 * Shows book lists in two ways: two hand-made samples with covers from the shared books, and the
 * lists that the api returns. Items wrapped in DefaultBookListController get its behaviour, and
 * the others stand alone.
 */
import { useEffect, useState } from "react";
import { BookList } from "#components/book_list/book_list.ts";
import { BookListFields, BookListItem } from "#components/book_list/book_list_item.tsx";
import { DefaultBookListController } from "#components/book_list/default_book_list_controller.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";
import { api } from "../services/api.ts";
import { useBooks } from "../services/use_books.ts";

/**
 * The extras come last, so they can add fields or replace the defaults. Both samples keep the same
 * bookListId, so it can't tell them apart.
 */
const sample = (coverBookIdList: string[], more: object = {}) =>
  BookList.fromJson({
    bookListId: "1092",
    bookListName: "睡前读两章",
    recommendation: "都是慢慢靠近的故事，没有误会连环套。",
    ownerName: "林小满",
    bookCount: 1,
    collectCount: 1,
    updateTime: "2017-03-09",
    coverBookIdList,
    ...more,
  });
const COUNTS: BookListFields = { redBean: true, commentCount: true, updateTime: true };
const TICK = <SvgIcon name="resources/icons/membership_protocol_yes.svg" width={ppx(16)} color="var(--color4)" />;

export default function BookLists() {
  const [bookLists, setBookLists] = useState<BookList[]>([]);
  // The void makes the effect return undefined, as React would take a returned promise for a
  // cleanup function. The empty dependency list loads once per mount.
  useEffect(() => void api.bookLists().then(({ data }) => setBookLists(data)), []);
  const covers = useBooks().map(({ bookId }) => bookId!);
  // The first book covers this list and the next three cover the other. Before the books arrive
  // both slices are empty, and the samples are built without covers.
  const first = sample(covers.slice(0, 1), { createTime: "2017-03-09", type: 1, redBean: "1", commentCount: 1 });
  const other = sample(covers.slice(1, 4));
  return (
    <>
      <Sample title="opens, stands alone, BookListFields.collect with trailing" isWide>
        <DefaultBookListController bookList={first}>
          <BookListItem bookList={first} fields={COUNTS} />
        </DefaultBookListController>
        <BookListItem bookList={other} fields={BookListFields.desc} />
        <BookListItem
          bookList={other}
          fields={BookListFields.collect}
          trailing={<span style={{ marginLeft: ppx(16) }}>{TICK}</span>}
        />
      </Sample>
      <Sample title="BookListFields.desc" isWide>
        {bookLists.map((bookList, i) => (
          <DefaultBookListController key={bookList.bookListId} bookList={bookList}>
            <BookListItem bookList={bookList} fields={{ ...BookListFields.desc, isLast: i === bookLists.length - 1 }} />
          </DefaultBookListController>
        ))}
      </Sample>
    </>
  );
}
