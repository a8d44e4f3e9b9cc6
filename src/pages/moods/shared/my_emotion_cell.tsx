import type { ReactNode } from "react";
import { MoodIcon } from "#components/mood/mood_icon.tsx";
import { BookInfoWidget } from "../components/book_info_widget.tsx";
import { MoodParagraph } from "../components/mood_paragraph.tsx";
import { Arrow, MoodTap } from "../components/mood_tap.tsx";
import type { BookEmotions } from "../services/api.ts";
import css from "./my_emotion_cell.module.css";

/** How often the reader has felt what in a book. Each count leads to its moods. */
function Counts({ emotions }: { emotions: BookEmotions }) {
  const { bookId, allEmotionCnt, emotionList } = emotions;
  const counts: { view: ReactNode; count: string }[] = [
    { view: "全部", count: allEmotionCnt },
    ...emotionList.map(({ emotionId, emotionCnt }) => ({ view: <MoodIcon id={emotionId} />, count: emotionCnt })),
  ];
  return (
    <div className={css.counts}>
      {counts.map(({ view, count }, place) => (
        <MoodTap
          key={place}
          emotions={emotions}
          url={`/my/emotion/${bookId}?emotionId=${place}`}
          report={{ uiName: "emojinavi", dt: "emojiid", did: String(place), pdid: bookId }}
        >
          <span className={css.kind}>{view}</span>
          {count}
        </MoodTap>
      ))}
    </div>
  );
}

/** The reader's moods in one book, with one of the paragraphs where they left them. */
export function MyEmotionCell({ emotions }: { emotions: BookEmotions }) {
  const { bookId, bookName, authorName, chapterId, chapterName, paragraphContent, emotionId } = emotions;
  return (
    <section className={css.cell}>
      <MoodTap
        emotions={emotions}
        className={css.book}
        url={`/my/emotion/${bookId}?emotionId=0`}
        report={{ uiName: "emojinavi", dt: "emojiid", did: "0", pdid: bookId }}
      >
        <BookInfoWidget bookId={bookId} name={bookName} author={authorName} />
      </MoodTap>
      <Counts emotions={emotions} />
      <h2 className={css.chapter}>{chapterName}</h2>
      <MoodParagraph
        bookId={bookId}
        chapterId={chapterId}
        content={paragraphContent}
        emotionId={emotionId}
        page="commentmood"
      />
      <MoodTap emotions={emotions} className={css.more} url={`/my/emotion/${bookId}`} report={{ uiName: "record" }}>
        查看全部心情记录
        <Arrow width={4} height={8} />
      </MoodTap>
    </section>
  );
}
