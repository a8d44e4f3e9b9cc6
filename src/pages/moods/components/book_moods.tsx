import { observer } from "mobx-react-lite";
import { useLayoutEffect, useState } from "react";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { useReader } from "#core/user/reader.ts";
import { useTabController } from "#toolkit/tab_controller.ts";
import { api, type ChapterEmotions, type Order } from "../services/api.ts";
import css from "./book_moods.module.css";
import { MoodParagraph } from "./mood_paragraph.tsx";

interface BookMoodsProps {
  bookId: string;
  /** The tab's place, which is the mood's id; 0 stands for all of them. */
  place: number;
  order: Order;
}

/**
 * Where the reader has left a mood in a book, chapter by chapter. Each order is a list of its own, and loads once its tab is
 * in sight.
 */
export const BookMoods = observer(function BookMoods(props: BookMoodsProps) {
  const { place, order } = props;
  const list = `${useReader()} ${order}`;
  const [shown, show] = useState(list);
  const tabs = useTabController()!;
  const isOld = shown !== list;
  if (isOld && tabs.index === place) show(list);
  useLayoutEffect(() => {
    if (isOld) tabs.forget(place);
  }, [isOld, tabs, place]);
  return !isOld && <Chapters key={list} {...props} />;
});

function Chapters({ bookId, place, order }: BookMoodsProps) {
  const { frame, items } = useScrollerList(
    ({ pageIndex }) => api.getBookEmotionList(bookId, place || -1, order, pageIndex),
    { idOf: "none", isTimed: true },
  );
  return (
    <Scroller {...frame} empty={ScrollerEmpty.normal("暂无该心情记录")}>
      <LazyList items={items} itemSize={150}>
        {/* A long chapter may go on in the service's next page. */}
        {(chapter, i) => <Chapter key={`${chapter.chapterId} ${i}`} bookId={bookId} {...chapter} />}
      </LazyList>
    </Scroller>
  );
}

const Chapter = ({ bookId, chapterId, chapterName, paragraphList }: ChapterEmotions & { bookId: string }) => (
  <section className={css.chapter}>
    <h2>{chapterName}</h2>
    {paragraphList.map(({ paragraphContent, emotionId }, i) => (
      <MoodParagraph
        key={i}
        bookId={bookId}
        chapterId={chapterId}
        content={paragraphContent}
        emotionId={emotionId}
        page="mybookemojirecords"
      />
    ))}
  </section>
);
