import { LazyList, Scroller } from "#components/scroller/scroller.tsx";
import { drawRow } from "#pages/book_store_recommend/components/feed_row.tsx";
import { type FeedRow, toRows } from "#pages/book_store_recommend/services/feed_rows.ts";
import { RecommendFeed } from "#pages/book_store_recommend/services/recommend_feed.ts";
import { paintCopy } from "./first_paint.ts";
import { showPage } from "./show_page.tsx";

const draw = (row: FeedRow, index: number) => drawRow(row, index, () => {});

/** From the service's answer to the picture of it. */
export async function showFeed() {
  const rows = toRows(await new RecommendFeed().getFirstScreenData());
  return showPage(
    <Scroller noMore autoload={false} onLoad={async () => {}}>
      <LazyList items={rows} itemSize={150}>
        {draw}
      </LazyList>
    </Scroller>,
    "img",
  );
}

export async function showCopy() {
  await showFeed();
  return paintCopy("img");
}
