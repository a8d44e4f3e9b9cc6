import { BookList } from "#components/book_list/book_list.ts";
import { BookListFields, BookListItem } from "#components/book_list/book_list_item.tsx";
import { DefaultBookListController } from "#components/book_list/default_book_list_controller.tsx";
import type { OtherBookList } from "../services/models.ts";
import css from "./other_book_list_item.module.css";

/** Another list of the same owner. The first has a title above it. */
export function OtherBookListItem({ bookList, isFirst }: { bookList: OtherBookList; isFirst: boolean }) {
  const { id, collectCount, ...others } = bookList;
  const model = Object.assign(new BookList(), others, { bookListId: id, collectCount: collectCount?.toString() });
  return (
    <>
      {isFirst && <h2 className={css.title}>TA的其他书单</h2>}
      <DefaultBookListController bookList={model}>
        <BookListItem bookList={model} fields={BookListFields.desc} />
      </DefaultBookListController>
    </>
  );
}
