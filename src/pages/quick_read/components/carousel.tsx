import { observer } from "mobx-react-lite";
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { useCoverUrl, usePictureUrl } from "#components/book_cover/cover_address.ts";
import { ColorfulUtils } from "#components/colorful_view/colorful_utils.ts";
import { ZqImage } from "#components/image/image.tsx";
import { Application } from "#core/application.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useLatest } from "#core/store/latest.ts";
import { pixelsNow } from "#packages/kt_ui/pixels.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { trackDrag } from "#toolkit/track_drag.ts";
import { coverPlace } from "../services/cover_place.ts";
import type { QuickReadBook } from "../services/models.ts";
import { EDGE } from "../services/pager.ts";
import { bookOf, type QuickReadItem, useQuickRead } from "../services/quick_read_model.ts";
import css from "./carousel.module.css";

const COVER = 120;
/** The way from one cover to the next, as a part of the screen's width. */
const STEP = 0.29;
/** Covers further from the middle are out of sight. */
const FAR = 3;

const NAMES = { more: "换一换", hot: "热门榜单" };

/** The covers of all pages. They move together with them, and lead to any of them. */
export const Carousel = observer(function Carousel() {
  const { items, pager } = useQuickRead();
  const track = useRef<HTMLDivElement>(null);

  const place = useEffectEvent(() => {
    const width = pixelsNow(COVER);
    const step = track.current!.clientWidth * STEP;
    for (const [index, cover] of [...(track.current!.children as HTMLCollectionOf<HTMLElement>)].entries()) {
      const distance = pager.position - index;
      const isNear = Math.abs(distance) < FAR;
      cover.style.visibility = isNear ? "" : "hidden";
      if (!isNear) continue;
      const { scale, shift } = coverPlace(distance);
      cover.style.transform = `translateX(${shift * width - distance * step}px) scale(${scale})`;
    }
  });
  useLayoutEffect(() => {
    place();
    const sizes = new ResizeObserver(() => place());
    sizes.observe(track.current!);
    const unfollow = pager.follow(() => place());
    return () => {
      sizes.disconnect();
      unfollow();
    };
  }, [pager]);
  useEffect(() => {
    const element = track.current!;
    let start = 0;
    const widthOfStep = () => element.clientWidth * STEP;
    return trackDrag(element, {
      canStart: ({ clientX }) => clientX >= EDGE,
      onStart() {
        pager.hold();
        start = pager.position;
      },
      onMove: (x) => pager.moveTo(start - x / widthOfStep()),
      onEnd: (speed) => pager.slideTo(Math.round(pager.position - Math.sign(Math.abs(speed) > 0.05 ? speed : 0) / 2)),
      onCancel: () => pager.slideTo(pager.index),
    });
  }, [pager]);

  return (
    <div ref={track} className={css.track}>
      {items.map((item, index) => (
        <Cover key={bookOf(item)?.bookId ?? NAMES[item as keyof typeof NAMES]} item={item} index={index} />
      ))}
      <ColorOfCover />
    </div>
  );
});

function Cover({ item, index }: { item: QuickReadItem; index: number }) {
  const context = usePageContext();
  const model = useQuickRead();
  const book = bookOf(item);

  function tap() {
    if (index !== model.pager.index) return model.pager.slideTo(index);
    if (!book) return;
    void Application.router.navigateTo(context, `/book/${book.bookId}`);
    BIReport.report("guidereader", "A", {
      uiName: "bookcover",
      dt: "bookid",
      did: book.bookId,
      pdid: model.listName,
      algrid: book.intelliRecomInfoStr,
    });
  }
  return (
    <button
      type="button"
      className={css.cover}
      aria-label={book ? book.bookName : NAMES[item as keyof typeof NAMES]}
      onClick={tap}
    >
      {book ? <BookPicture book={book} /> : <OwnPicture name={item as keyof typeof NAMES} />}
    </button>
  );
}

function BookPicture({ book }: { book: QuickReadBook }) {
  const { listName } = useQuickRead();
  const data = new ReportableData({
    eventType: "E",
    page: "guidereader",
    pageId: listName,
    element: "bookcover",
    elementType: "bookid",
    elementId: book.bookId,
    elementAI: book.intelliRecomInfoStr,
  });
  return (
    <Reportable data={data} isVisibleReporter>
      <span className={css.spine}>
        <BookCover bookId={book.bookId} width={COVER} rankName={book.rankName} rankNum={book.rankNum} rankOffset={-4} />
      </span>
    </Reportable>
  );
}

const pathOf = (name: keyof typeof NAMES) => `/mobile/quick_read/recommend_carousel_${name}.png`;

const OwnPicture = ({ name }: { name: keyof typeof NAMES }) => (
  <ZqImage className={css.picture} src={usePictureUrl(pathOf(name))} />
);

/** Lends the page a colour of the cover that is shown. */
const ColorOfCover = observer(function ColorOfCover() {
  const model = useQuickRead();
  const latest = useLatest();
  const item = model.items[model.pager.index];
  const book = bookOf(item);
  const cover = useCoverUrl(book?.bookId);
  const picture = usePictureUrl(pathOf(item === "hot" ? "hot" : "more"));
  const url = book ? cover : picture;
  useEffect(() => {
    latest
      .load(
        () => ColorfulUtils.getBackgroundColorFormUrl(url),
        (color) => model.setColor(color),
      )
      .catch((error) => ZqLogger.debug(`A cover gave no colour: ${error}`)); // the page keeps the last one
  }, [url, model, latest]);
  return null;
});
