/*
 * Shows a character with a short description and one book in a full row. The card opens the
 * character's page, and the book has its own place in `ReportableBooks`. The link in the title has
 * no text, so just its arrow appears, and an empty summary draws no paragraph.
 */
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { ResultOf } from "../../services/result_cards.ts";
import { CardFrame, ItemInfo, ItemLabel, ItemLink, ItemName } from "./card_parts.tsx";
import css from "./cards.module.css";

/**
 * Kept outside the component, so each draw passes the same object.
 */
const FIELDS = { authorName: true, bookStatus: true, wordsCount: true, addBookshelf: true };

/** A character with the book they live in. */
export const SearchResultCard5 = ({ info: { roleId, roleName, summary }, books }: ResultOf<5>) => (
  <CardFrame
    url={`/role/${roleId}?showBook=1`}
    data={new ReportableData({ element: "role", elementType: "roleid", elementId: roleId })}
  >
    <div className={`${css.head} ${css.role}`}>
      <div className={css.title}>
        <ItemName name={roleName} />
        <ItemLabel text="角色" />
        <ItemLink />
      </div>
      <ItemInfo text={summary} />
    </div>
    <ReportableBooks>
      <LeftToRightBookItem book={books[0]!} index={0} fields={FIELDS} />
    </ReportableBooks>
  </CardFrame>
);
