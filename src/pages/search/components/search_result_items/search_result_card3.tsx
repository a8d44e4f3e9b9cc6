/*
 * Shows a tag with its description and a grid of books. A tap on the card opens the tag's page,
 * while a tap on a book goes through the controller set here and opens that book.
 */
import { BookItemsCol2 } from "#components/book_item/book_items.tsx";
import { BookController, DefaultBookController } from "#components/book_item/controller.ts";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { Application } from "#core/application.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { ResultOf } from "../../services/result_cards.ts";
import { CardFrame, ItemInfo, ItemLabel, ItemLink, ItemName } from "./card_parts.tsx";
import css from "./cards.module.css";

const FIELDS = { authorName: true, tags: true, rankTag: true };
/** The books that a card shows at most, and the count from which readers are told it. */
const [SHOWN, MANY] = [6, 50];

/**
 * One object serves every tag card, as the page context arrives with each tap. The spread keeps
 * the rest of the usual book behaviour and replaces only the tap.
 */
const controller: BookController = {
  ...BookController.book,
  onTap: (context, { bookId }) => void Application.router.navigateTo(context, `/book/${bookId}`),
};

/** A tag with some of its books. */
export function SearchResultCard3({ info, books }: ResultOf<3>) {
  // How much the link says depends on `total`: 6 gives no link, 7 to 50 a bare "全部", and 51 adds
  // `totalStr`. An empty `totalStr` also leaves the link out.
  const { tagId, tagName, tagDesc, total, totalStr } = info;
  return (
    <CardFrame
      url={`/tag/${tagId}?source=search`}
      data={new ReportableData({ element: "tag", elementType: "tagid", elementId: tagId })}
      className={css.divided}
    >
      <div className={css.head}>
        <div className={css.title}>
          <ItemName name={tagName} />
          <ItemLabel text="标签" />
          {totalStr && total > SHOWN && <ItemLink text={total > MANY ? `全部${totalStr}本` : "全部"} />}
        </div>
        <ItemInfo text={tagDesc} />
      </div>
      <DefaultBookController value={controller}>
        <ReportableBooks>
          <BookItemsCol2 items={books} fields={FIELDS} />
        </ReportableBooks>
      </DefaultBookController>
    </CardFrame>
  );
}
