/*
 * Times how long the store's recommended rows take from data to picture, and how long their bare
 * markup takes. `Feed` hands its state setter out through `show`, by which the rounds empty and
 * fill the list from outside React, so the page has to be up before the first round. The copy
 * needs a full run of `showFeed` first, whose last round leaves the rows on the page.
 */
import { useState } from "react";
import { EmptyWidget, LazyList, Scroller } from "#components/scroller/scroller.tsx";
import { drawRow, sizeOf } from "#pages/book_store_recommend/components/feed_row.tsx";
import { type FeedRow, toRows } from "#pages/book_store_recommend/services/feed_rows.ts";
import { RecommendFeed } from "#pages/book_store_recommend/services/recommend_feed.ts";
import { median } from "../measure.ts";
import { firstPaint, paintCopy } from "./first_paint.ts";
import { showPage } from "./show_page.tsx";

/** The first ones also compile the code. */
const TIMES = 9;

const draw = (row: FeedRow, index: number) => drawRow(row, index, () => {});
let show: (rows: readonly FeedRow[]) => void;

/** The frame stands there before the answer does. */
function Feed() {
  const [rows, setRows] = useState<readonly FeedRow[]>([]);
  show = setRows;
  return (
    <Scroller noMore autoload={false} isEmpty={!rows.length} empty={<EmptyWidget />} onLoad={async () => {}}>
      <LazyList items={rows} itemSize={150} sizeOf={sizeOf}>
        {draw}
      </LazyList>
    </Scroller>
  );
}

/** From the service's answer to the picture of it: the median of several times. */
export async function showFeed() {
  // Fetched and turned into rows once, before the rounds, so that neither the network nor `toRows`
  // is in the times.
  const rows = toRows(await new RecommendFeed().getFirstScreenData());
  await showPage(<Feed />, "div");
  const times: number[] = [];
  for (let i = 0; i < TIMES; i++) {
    // Empties the list, so that the heading waited for below can only come from the new rows. The
    // pause lets the old ones go first.
    show([]);
    await new Promise((done) => setTimeout(done, 100));
    times.push(await firstPaint(() => show(rows), "h2"));
  }
  return median(times);
}

export async function showCopy() {
  await showFeed();
  const times: number[] = [];
  // The first round replaces React's elements with plain markup, and each later round copies what
  // the one before has put back.
  for (let i = 0; i < TIMES; i++) times.push(await paintCopy("h2"));
  return median(times);
}
