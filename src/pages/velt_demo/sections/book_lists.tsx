import { useEffect, useState } from "react";
import type { BookList } from "#components/book_list/book_list.ts";
import { BookListFields, BookListItem } from "#components/book_list/book_list_item.tsx";
import { DefaultBookListController } from "#components/book_list/default_book_list_controller.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";
import { api } from "../services/api.ts";

export default function BookLists() {
  const [bookLists, setBookLists] = useState<BookList[]>([]);
  useEffect(() => void api.bookLists().then(({ data }) => setBookLists(data)), []);
  return (
    <>
      <Sample title="BookListFields.desc" isWide>
        {bookLists.map((bookList, i) => (
          <DefaultBookListController key={bookList.bookListId} bookList={bookList}>
            <BookListItem bookList={bookList} fields={{ ...BookListFields.desc, isLast: i === bookLists.length - 1 }} />
          </DefaultBookListController>
        ))}
      </Sample>
      <Sample title="BookListFields.collect, trailing" isWide>
        {bookLists.slice(0, 2).map((bookList) => (
          <BookListItem
            key={bookList.bookListId}
            bookList={bookList}
            fields={BookListFields.collect}
            trailing={
              <span style={{ marginLeft: 16 }}>
                <SvgIcon name="resources/icons/close.svg" width={ppx(16)} color="var(--color4)" />
              </span>
            }
          />
        ))}
      </Sample>
    </>
  );
}
