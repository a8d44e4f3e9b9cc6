import { startTransition, useCallback, useEffect, useEffectEvent, useState } from "react";
import { ExceptionWidget, FAILURES } from "#components/exception/exception.tsx";
import { DioManager } from "#core/http/dio_manager.ts";
import { useLatest } from "#core/store/latest.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { getChapterContent } from "../services/first_chapters.ts";
import type { FirstChapterModelData, QuickReadBook } from "../services/models.ts";
import { End, ReadOn, ShelfBar } from "./book_end.tsx";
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
  const show = useEffectEvent(() => {
    if (hasFailed) load(); // while it stood beside another page
    startTransition(() => setWhole(true));
  });
  useEffect(() => {
    if (isShown) show();
  }, [isShown]);

  const bookName = data?.bookInfo.bookName ?? book.bookName;
  const own = { bookId, intelliRecomInfoStr };
  const chapters = data ? [data.chapterInfo, ...(isWhole ? data.chapterList.slice(1) : [])] : [];
  return (
    <div className={css.page}>
      <h2 className={css.name}>{bookName}</h2>
      {hasFailed && (
        <div>
          <ExceptionWidget
            {...(DioManager.isOffline ? FAILURES.offline : FAILURES.error)}
            padding={`${ppx(80)} 0 0`}
            onRetry={load}
          />
        </div>
      )}
      {data && !hasFailed && (
        <>
          {book.channelCopywriting && <p className={css.source}>{book.channelCopywriting}</p>}
          <Introduction {...own} description={data.bookInfo.description} />
          {chapters.map((chapter, i) => (
            <Chapter
              key={i}
              bookId={bookId}
              intelliRecomInfoStr={i === 0 ? intelliRecomInfoStr : ""} // the recommendation has led to the first one
              name={chapter.chapterName}
              text={chapter.chapterContent}
              isWhole={isWhole}
            />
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
