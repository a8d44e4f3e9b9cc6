/*
 * Shows a page for one book that can no longer be read: cover, name, author, a notice and a few
 * similar books. The page draws at once from its props, while a load for the same id brings the
 * details and the similar books. Names from the props win over those of the answer, and a
 * placeholder stands in when neither has any. The similar section appears only once the answer
 * holds at least one book.
 */
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { Book } from "#components/book_item/book.ts";
import { BookItemsCol4 } from "#components/book_item/book_items.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Page } from "#components/page/page.tsx";
import { CornerTag } from "#components/tag/corner_tag.tsx";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useOfReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./book_detail_offline.module.css";
import { api } from "./services/api.ts";
import type { BookDetailInfoModelData } from "./services/models/book_info.ts";

const data = new ReportableData({ eventType: "P", page: "offbookshelf" });
/**
 * Names are chosen with `||`, so an empty string counts as absent too: a `bookName` of "" falls
 * through to the service's name, and then to this.
 */
const UNKNOWN = "--";
const MOST = 8;

/**
 * Only these four fields are carried over into a `Book`; anything else a recommendation holds is
 * dropped here.
 */
const toBook = ({ bookId, bookName, authorId, authorName }: BookDetailInfoModelData["similarRecommendInfo"][number]) =>
  Book.fromJson({ bookId, bookName, authorId, authorName });

interface BookDetailOfflineProps {
  bookId: string;
  /** As the reader's shelf has them; absent: as the service says. */
  bookName?: string;
  authorName?: string;
}

/** What is left of a book that was taken off sale: its cover, and others like it. */
export default function BookDetailOffline({ bookId, bookName, authorName }: BookDetailOfflineProps) {
  const timing = useMonitorPage();
  // There is no catch: a failure still leaves through `useOfReader`, after the `finally` has
  // reported the timing.
  const load = async () => {
    try {
      const { data } = await api.bookShelfBookInfo(bookId, 2);
      // `similar` is put beside the fields of the answer, which stay as they came. The cut comes
      // before the mapping, so of 11 recommendations 8 are turned into books and 3 are never
      // touched.
      return { ...data, similar: data.similarRecommendInfo.slice(0, MOST).map(toBook) };
    } finally {
      timing?.report(true); // without an answer the page shows what it knows
    }
  };
  // `about` ties the load to the book's id, the one thing the request depends on.
  const info = useOfReader(load, { about: bookId });
  // While there is no answer `info` is undefined, and the empty default keeps the length check
  // below valid.
  const { similar = [] } = info ?? {};
  return (
    <Reportable data={data} isVisibleReporter>
      <Page color="var(--primaryBgColor2)">
        <div className={css.scroller}>
          <div className={css.head}>
            <Cover bookId={bookId} />
            <h1 className={css.name}>{bookName || info?.bookInfo.bookName || UNKNOWN}</h1>
            <p className={css.author}>{authorName || info?.authorInfo?.authorName || UNKNOWN}</p>
            <p className={css.notice}>该书已下架</p>
          </div>
          {similar.length > 0 && (
            <div className={css.similar}>
              <h2 className={css.title}>根据你阅读本书为你推荐</h2>
              <ReportableBooks>
                <BookItemsCol4 items={similar} />
              </ReportableBooks>
            </div>
          )}
        </div>
      </Page>
    </Reportable>
  );
}

/** A book that stands on its page edge, with its shadow beside it. */
const Cover = ({ bookId }: { bookId: string }) => (
  <div className={css.book}>
    <ZqImage className={css.shadow} src="resources/imgs/offline_book_shadow.png" fit="fill" />
    <div className={css.pages} />
    <div className={css.cover}>
      <BookCover bookId={bookId} width={120} shadow={4} />
      <CornerTag text="已下架" color="var(--color3)" />
      <ZqImage className={css.highlight} src="resources/imgs/offline_book_highlight.png" fit="fill" />
    </div>
  </div>
);
