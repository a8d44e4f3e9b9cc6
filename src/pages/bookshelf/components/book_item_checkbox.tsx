/*
 * Makes a book of the shelf react to touch, around the plain drawing in `BookShelfItem`. The view
 * decides what a tap means: in manage mode it ticks the book's id in the view, otherwise it
 * reports the tap and navigates. A long press and the dots both open the app's card, and neither
 * is available while managing. The reports hang on the node that `Reportable` hands to its child
 * function.
 */
import { observer } from "mobx-react-lite";
import { TapArea } from "#components/link/tap_area.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { type BookItemModel, Pin, Recommendation } from "../services/models/book_item.ts";
import { shelf } from "../services/shelf.ts";
import type { ShelfView } from "../shelf_view.ts";
import css from "./book_item_checkbox.module.css";
import { BookShelfItem } from "./book_shelf_item.tsx";

/** The app's own card of a book, where it can be pinned or taken off the shelf. */
function openMiniCard(book: BookItemModel) {
  // The defaults fill in only for undefined, so that missing fields don't reach the app as the
  // text "undefined".
  const { bookId = "0", bookName = "", author = "", authorId = "0", isOffline = 0, isVip = 0, wholeSale = 0 } = book;
  // The flags cross over as strings: an `isVip` of 1 is sent as "1". `isTop` is compared with
  // `Pin.on`, so every other value, a missing one included, becomes "0".
  const marks = { isOffline: `${isOffline}`, isTop: book.isTop === Pin.on ? "1" : "0", isVip: `${isVip}` };
  void hibridge.invoke("/bookshelf/minicard", {
    bookId,
    bookName,
    author,
    authorId,
    ...marks,
    wholeSale: `${wholeSale}`,
  });
}

/** Where a tap on a book leads: to the reader or, once it is off sale, to a page that says so. */
function addressOf({ bookId, bookName = "", author = "", isOffline }: BookItemModel) {
  // Only exactly 1 counts as off sale; a missing flag leads to the reader.
  if (isOffline !== 1) return `/book/${bookId}/0`;
  // `URLSearchParams` escapes the names: a book called "A&B" travels as `bookName=A%26B` and can't
  // break the query. The two keys are the names of the optional props of `BookDetailOffline`.
  return `/bookshelf/bookoffline/${bookId}?${new URLSearchParams({ bookName, authorName: author })}`;
}

/**
 * `elementType` matters for taps only: the visible report leaves it at "online", even for a
 * preloaded book.
 */
const coverData = ({ bookId, intelliRecomInfoStr }: BookItemModel, elementType = "online") =>
  new ReportableData({ element: "bookcover", elementType, elementId: bookId, elementAI: intelliRecomInfoStr });

interface BookItemCheckBoxProps {
  view: ShelfView;
  book: BookItemModel;
}

/** A book of the shelf: a tap opens it or, while many are chosen, ticks it. */
export const BookItemCheckBox = observer(function BookItemCheckBox({ view, book }: BookItemCheckBoxProps) {
  const navigate = useNavigate();
  // The shelf's books must have an id here: ticking and the long-press report both go by it.
  const bookId = book.bookId!;
  const { isManageMode, isWallMode } = view;
  const { lastReadBookId } = shelf;
  // Both controls take the same slot, so the dots, and with them the card, are gone while books
  // are being chosen.
  const trailing = isManageMode ? (
    <CheckMark isTicked={view.ticked.has(bookId)} isWallMode={isWallMode} />
  ) : (
    <Dots label={`${book.bookName}，更多`} isWallMode={isWallMode} onTap={() => openMiniCard(book)} />
  );
  return (
    <Reportable data={new ReportableData({ ...coverData(book).fields, eventType: "E" })} isVisibleReporter>
      {(node) => {
        const open = () => {
          const type = book.isRec === Recommendation.preloaded ? "preinstall" : "online";
          // A book that is off sale still opens its page, but its tap is not reported.
          if (book.isOffline !== 1) node.child(coverData(book, type)).reportTap();
          navigate(addressOf(book));
        };
        const hold = () => {
          // Without this a long press while choosing would report and open the card over the
          // selection.
          if (isManageMode) return;
          const data = { element: "longpressbook", elementType: "bookid", elementId: bookId };
          node.child(new ReportableData(data)).reportTap();
          openMiniCard(book);
        };
        return (
          <TapArea onTap={isManageMode ? () => view.tick(bookId) : open} onLongPress={hold}>
            <BookShelfItem book={book} lastReadBookId={lastReadBookId} isWallMode={isWallMode} trailing={trailing} />
          </TapArea>
        );
      }}
    </Reportable>
  );
});

/**
 * `data-ticked` is undefined rather than false when unticked, so React leaves the attribute out
 * and a style that asks for its presence doesn't match.
 */
function CheckMark({ isTicked, isWallMode }: { isTicked: boolean; isWallMode: boolean }) {
  // The unticked mark lies on the cover in wall mode and is white there; in a row it takes a
  // colour of the theme.
  const empty = isWallMode ? "#fff" : "var(--color5)";
  return (
    <span className={css.check} role="img" aria-label={isTicked ? "已选" : "未选"}>
      <span className={isWallMode ? css.disc : undefined} data-ticked={isTicked || undefined}>
        <SvgIcon
          name={`resources/icons/check_${isTicked ? "yes" : "no"}.svg`}
          width={ppx(16)}
          color={isTicked ? "var(--primary1)" : empty}
        />
      </span>
    </span>
  );
}

interface DotsProps {
  label: string;
  isWallMode: boolean;
  onTap: () => void;
}

function Dots({ label, isWallMode, onTap }: DotsProps) {
  const tap = (event: React.MouseEvent) => {
    event.stopPropagation(); // the book around them has a tap of its own
    onTap();
  };
  return (
    <button type="button" className={isWallMode ? css.cornerDots : css.dots} aria-label={label} onClick={tap}>
      <i />
      <i />
      <i />
    </button>
  );
}
