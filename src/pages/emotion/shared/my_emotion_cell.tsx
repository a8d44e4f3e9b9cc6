/*
 * Shows one book's moods as a cell: the book itself, a row of counts, a paragraph with its mood,
 * and a link to the whole record. Whatever leads somewhere is a `Tap`, which navigates and reports
 * in the same click. The data comes in as one `BookEmotions` object and is only displayed; nothing
 * here loads or changes it.
 */
import type { ReactNode } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { ParagraphExpanded } from "#components/comment/paragraph_expanded.tsx";
import { MoodIcon } from "#components/mood/mood_icon.tsx";
import { Application } from "#core/application.ts";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { BookEmotions } from "../services/api.ts";
import css from "./my_emotion_cell.module.css";

interface TapProps {
  url: string;
  /** What a tap says of itself to reports. */
  report: { uiName: string; dt?: string; did?: string; pdid?: string };
  className?: string;
  children: ReactNode;
}

/**
 * A button that opens a page of the app. The page context comes from a hook, so it has to be
 * rendered inside a page.
 */
function Tap({ url, report, className, children }: TapProps) {
  const context = usePageContext();
  const tap = () => {
    // Not awaited: the report below is sent without waiting for the new page.
    void Application.router.navigateTo(context, url);
    BIReport.report("commentmood", "A", report);
  };
  // The explicit type keeps a tap from submitting a form around it, which is a button's default.
  return (
    <button type="button" className={className} onClick={tap}>
      {children}
    </button>
  );
}

const Arrow = ({ width, height }: { width: number; height: number }) => (
  <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(width)} height={ppx(height)} />
);

/** How often the reader has felt what in a book. Each count leads to its moods. */
function Counts({ emotions }: { emotions: BookEmotions }) {
  const { bookId, allEmotionCnt, emotionList } = emotions;
  // The total has to stay first: its place 0 gives `emotionId=0`, the same address that the book's
  // own button in the cell opens. The counts are strings and are shown as they come.
  const counts: { view: ReactNode; count: string }[] = [
    { view: "全部", count: allEmotionCnt },
    ...emotionList.map(({ emotionId, emotionCnt }) => ({ view: <MoodIcon id={emotionId} />, count: emotionCnt })),
  ];
  // The place in the row serves as key, as `emotionId` in the address and as `did` in the report;
  // the mood's own id only picks the icon. With two moods the places are 0 for the total, then 1
  // and 2, so another order in `counts` changes where each button leads.
  return (
    <div className={css.counts}>
      {counts.map(({ view, count }, place) => (
        <Tap
          key={place}
          url={`/my/emotion/${bookId}?emotionId=${place}`}
          report={{ uiName: "emojinavi", dt: "emojiid", did: String(place), pdid: bookId }}
        >
          <span className={css.kind}>{view}</span>
          {count}
        </Tap>
      ))}
    </div>
  );
}

/** The reader's moods in one book, with one of the paragraphs where they left them. */
export function MyEmotionCell({ emotions }: { emotions: BookEmotions }) {
  // This `emotionId` is the mood of the one paragraph shown, apart from the ids in `emotionList`.
  // `paragraphContent` must be a string, as it is trimmed below without a check.
  const { bookId, bookName, authorName, chapterId, chapterName, paragraphContent, emotionId } = emotions;
  // The cell itself is no button: it holds several with different goals, and HTML allows no button
  // inside another. A new link therefore belongs beside the present ones, not around them. The
  // last one passes no `emotionId`, unlike the book's button, and reports just its name.
  return (
    <section className={css.cell}>
      <Tap
        className={css.book}
        url={`/my/emotion/${bookId}?emotionId=0`}
        report={{ uiName: "emojinavi", dt: "emojiid", did: "0", pdid: bookId }}
      >
        <BookCover bookId={bookId} width={36} />
        <span className={css.names}>
          <span>{bookName}</span>
          <span className={css.author}>{authorName}</span>
        </span>
      </Tap>
      <Counts emotions={emotions} />
      <h2 className={css.chapter}>{chapterName}</h2>
      <div className={css.paragraph}>
        <ParagraphExpanded text={paragraphContent.trim()} canExpand />
        <Tap
          className={css.source}
          url={`/book/${bookId}/${chapterId}`}
          report={{ uiName: "read", dt: "bookid", did: bookId, pdid: bookId }}
        >
          我的心情
          <MoodIcon id={emotionId} />
          <span>原文</span>
          <Arrow width={3} height={6} />
        </Tap>
      </div>
      <Tap className={css.more} url={`/my/emotion/${bookId}`} report={{ uiName: "record" }}>
        查看全部心情记录
        <Arrow width={4} height={8} />
      </Tap>
    </section>
  );
}
