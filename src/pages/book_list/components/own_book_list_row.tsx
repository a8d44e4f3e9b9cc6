import { observer } from "mobx-react-lite";
import type { BookList } from "#components/book_list/book_list.ts";
import { type BookListFields, BookListItem } from "#components/book_list/book_list_item.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { Choice } from "../services/choice.ts";
import css from "./own_book_list_row.module.css";

const Mark = ({ isChosen }: { isChosen: boolean }) => (
  <span className={css.mark}>
    <SvgIcon
      name={`resources/icons/${isChosen ? "check_yes" : "check_no"}.svg`}
      width={ppx(16)}
      color={isChosen ? "var(--primary1)" : "var(--color5)"}
    />
  </span>
);

interface OwnBookListRowProps {
  bookList: BookList;
  fields: BookListFields;
  /** With it a tap ticks the list; else it opens it. */
  choice?: Choice;
}

/** A list among the reader's own. It is one row in both modes, so that it is not reported as seen again after each. */
export const OwnBookListRow = observer(function OwnBookListRow({ bookList, fields, choice }: OwnBookListRowProps) {
  const { bookListId = "" } = bookList;
  const navigate = useNavigate();
  const open = () => navigate(`/booklist/${bookListId}`);
  const data = new ReportableData({ element: "booklist", elementType: "booklistid", elementId: bookListId });
  const isChosen = choice?.has(bookListId);
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => (
        <button
          type="button"
          aria-pressed={isChosen}
          className={css.row}
          onClick={choice ? () => choice.turn(bookListId) : node.onTap(open)}
        >
          <BookListItem
            bookList={bookList}
            fields={fields}
            trailing={isChosen !== undefined && <Mark isChosen={isChosen} />}
          />
        </button>
      )}
    </Reportable>
  );
});
