import { observer } from "mobx-react-lite";
import type { BookList } from "#components/book_list/book_list.ts";
import { type BookListFields, BookListItem } from "#components/book_list/book_list_item.tsx";
import { DefaultBookListController } from "#components/book_list/default_book_list_controller.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { Choice } from "../services/choice.ts";
import css from "./own_book_list_row.module.css";

interface OwnBookListRowProps {
  bookList: BookList;
  fields: BookListFields;
  /** With it a tap ticks the list; else it opens it. */
  choice?: Choice;
}

/** A list among the reader's own. */
export const OwnBookListRow = observer(function OwnBookListRow({ bookList, fields, choice }: OwnBookListRowProps) {
  const { bookListId = "" } = bookList;
  if (!choice) {
    return (
      <DefaultBookListController bookList={bookList}>
        <BookListItem bookList={bookList} fields={fields} />
      </DefaultBookListController>
    );
  }
  const isChosen = choice.has(bookListId);
  const mark = (
    <span className={css.mark}>
      <SvgIcon
        name={`resources/icons/${isChosen ? "check_yes" : "check_no"}.svg`}
        width={ppx(16)}
        color={isChosen ? "var(--primary1)" : "var(--color5)"}
      />
    </span>
  );
  return (
    <button type="button" aria-pressed={isChosen} className={css.row} onClick={() => choice.turn(bookListId)}>
      <BookListItem bookList={bookList} fields={fields} trailing={mark} />
    </button>
  );
});
