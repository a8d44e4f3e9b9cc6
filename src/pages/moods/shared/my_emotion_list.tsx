import { ZqImage } from "#components/image/image.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { api } from "../services/api.ts";
import { MyEmotionCell } from "./my_emotion_cell.tsx";
import css from "./my_emotion_list.module.css";

interface MyEmotionListProps {
  /** Told how many moods there are, with every page. */
  onTotal?: (total: number | undefined) => void;
}

/** What the reader has felt while reading, book by book. */
export function MyEmotionList({ onTotal }: MyEmotionListProps) {
  const { frame, items } = useScrollerList(
    async ({ pageIndex }) => {
      const { data } = await api.getEmotionList(pageIndex);
      onTotal?.(data.total);
      return data;
    },
    { isTimed: true, idOf: (book) => book.bookId },
  );
  return (
    <Scroller {...frame} empty={ScrollerEmpty.tail("暂无心情记录", { tail: <EmotionEmptyTipsWidget /> })}>
      <LazyList items={items} itemSize={330}>
        {(emotions) => <MyEmotionCell key={emotions.bookId} emotions={emotions} />}
      </LazyList>
    </Scroller>
  );
}

/** How a mood is left. */
const EmotionEmptyTipsWidget = () => (
  <figure className={css.tip}>
    <figcaption>如何发表心情</figcaption>
    <p>长按一段文字，即可发心情</p>
    <ZqImage className={css.picture} src="resources/imgs/emotion-tip.png" />
  </figure>
);
