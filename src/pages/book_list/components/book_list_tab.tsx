/*
 * Shows the reader's own lists of one kind and a button that leads to the public ones. Rows and
 * scroller come from `lists`, which the parent owns, so this tab keeps no list state. When the
 * page is seen again it asks the scroller's controller for a refresh.
 */
import { LazyList, Scroller, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import type { Choice } from "../services/choice.ts";
import { type BookLists, CREATED, type Kind } from "../use_book_lists.ts";
import css from "./book_list_tab.module.css";
import { OwnBookListRow } from "./own_book_list_row.tsx";

const DATA = new ReportableData({ eventType: "P", page: "mybooklist" });

interface BookListTabProps {
  kind: Kind;
  lists: BookLists;
  choice: Choice;
  /**
   * Only while this is true do the rows get `choice`; otherwise they get undefined and can't take
   * part in a selection.
   */
  isEdit: boolean;
}

/** The reader's lists of one kind. */
export function BookListTab({ kind, lists, choice, isEdit }: BookListTabProps) {
  const navigate = useNavigate();
  const { frame, items } = lists;
  // Used in two places: below the last row, and in the empty state of each kind but `CREATED`.
  // That comparison is by identity, so `kind` has to be the shared constant and not a copy of it.
  const square = (
    <button type="button" className={css.square} onClick={() => navigate("/booklistSquare")}>
      去书单广场 &gt;
    </button>
  );
  /** What was done elsewhere shows when the reader comes back. */
  const comeBack = () => void frame.controller.requestRefresh({ needMove: false });
  return (
    <Reportable data={DATA} isVisibleReporter>
      <VisibilityWrapper onRevisible={comeBack}>
        <Scroller {...frame} empty={ScrollerEmpty.tail(kind.empty, { tail: kind !== CREATED && square })}>
          <LazyList items={items} itemSize={116}>
            {(bookList, index) => (
              <div key={bookList.bookListId}>
                <OwnBookListRow bookList={bookList} fields={kind.fields} choice={isEdit ? choice : undefined} />
                {index === items.length - 1 && square}
              </div>
            )}
          </LazyList>
        </Scroller>
      </VisibilityWrapper>
    </Reportable>
  );
}
