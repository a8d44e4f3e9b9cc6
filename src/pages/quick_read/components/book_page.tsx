import { observer } from "mobx-react-lite";
import { startTransition, useCallback, useEffect, useState } from "react";
import { usePictureUrl } from "#components/book_cover/cover_address.ts";
import { Button } from "#components/button/button.tsx";
import { FAILURES, LoadError } from "#components/exception/exception.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Application } from "#core/application.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { booksOnShelf } from "#core/store/known_books.ts";
import { useLatest } from "#core/store/latest.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { getChapterContent } from "../services/first_chapters.ts";
import type { FirstChapterModelData, QuickReadBook } from "../services/models.ts";
import { useQuickRead } from "../services/quick_read_model.ts";
import { shelve } from "../services/shelve.ts";
import css from "./book_page.module.css";
import { Chapter } from "./chapter.tsx";
import { Introduction } from "./introduction.tsx";

interface BookPageProps {
  book: QuickReadBook;
  /** It is the page that the reader sees; those beside it have only what a turn brings into sight. */
  isShown: boolean;
  isFromRead: boolean;
}

/** A book's first chapters, and the way on. */
export function BookPage({ book, isShown, isFromRead }: BookPageProps) {
  const { bookId, intelliRecomInfoStr } = book;
  const latest = useLatest();
  const [data, setData] = useState<FirstChapterModelData>();
  const [hasFailed, setFailed] = useState(false);
  const [isWhole, setWhole] = useState(false);

  const load = useCallback(() => {
    const take = (found: FirstChapterModelData) => {
      setData(found);
      setFailed(!found.chapterList.length);
    };
    latest
      .load(() => getChapterContent(bookId), take)
      .catch((error) => {
        ZqLogger.error(`A first chapter could not be loaded: ${error}`);
        setFailed(true);
      });
  }, [latest, bookId]);
  useEffect(load, [load]);
  useEffect(() => {
    if (isShown) startTransition(() => setWhole(true));
  }, [isShown]);

  const bookName = data?.bookInfo.bookName ?? book.bookName;
  const own = { bookId, intelliRecomInfoStr };
  const chapters = data?.chapterList.slice(0, isWhole ? undefined : 1) ?? [];
  return (
    <div className={css.page}>
      <h2 className={css.name}>{bookName}</h2>
      {hasFailed && <LoadError {...(DioManager.isOffline ? FAILURES.offline : FAILURES.error)} onRetry={load} />}
      {data && !hasFailed && (
        <>
          {book.channelCopywriting && <p className={css.source}>{book.channelCopywriting}</p>}
          <Introduction {...own} description={data.bookInfo.description} />
          {chapters.map((chapter, i) => (
            <Chapter key={i} {...own} name={chapter.chapterName} text={chapter.chapterContent} isWhole={isWhole} />
          ))}
          {isWhole &&
            (isFromRead ? (
              <End count={data.bookInfo.totalChapterCount} />
            ) : (
              <ReadOn book={book} bookName={bookName} chapterId={data.chapterList.at(-1)?.secondChapterId} />
            ))}
        </>
      )}
      {isFromRead && <ShelfBar book={{ ...own, bookName }} />}
    </div>
  );
}

/** Puts the book on the shelf and goes on in the app's reader. */
function ReadOn({ book, bookName, chapterId = "0" }: { book: QuickReadBook; bookName: string; chapterId?: string }) {
  const context = usePageContext();
  const { listName } = useQuickRead();
  const { bookId, intelliRecomInfoStr } = book;
  const read = () => {
    void shelve({ bookId, bookName, intelliRecomInfoStr });
    void Application.router.navigateTo(context, `/book/${bookId}/${chapterId}`);
    BIReport.report("guidereader", "A", {
      uiName: "read",
      dt: "bookid",
      did: bookId,
      pdid: listName,
      algrid: intelliRecomInfoStr,
    });
  };
  return (
    <div className={css.end}>
      <Button skin="primary" text="继续阅读" onTap={read} />
    </div>
  );
}

const End = ({ count }: { count: number }) => (
  <div className={css.end}>
    全书共{count}章，喜欢就先加入书架吧
    <ZqImage className={css.cartoon} src={usePictureUrl("/mobile/quick_read/recommend_cartoon.png")} />
  </div>
);

type ShelvedBook = Pick<QuickReadBook, "bookId" | "bookName" | "intelliRecomInfoStr">;

const ShelfBar = observer(function ShelfBar({ book }: { book: ShelvedBook }) {
  const isOnShelf = booksOnShelf.has(book.bookId);
  return (
    <div className={css.shelf}>
      <Button
        mode="linear"
        size="max"
        skin="primary"
        disabled={isOnShelf}
        disabledColor="var(--primaryBgColor1)"
        text={isOnShelf ? "已加书架" : "加入书架"}
        onTap={() => void shelve(book)}
      />
    </div>
  );
});
