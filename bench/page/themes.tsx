/*
 * Counts how often React renders rows of books again after a change. A Profiler around each row
 * adds to one shared counter, which is set back to zero between the first display and the change.
 */
import { Profiler, type ReactNode } from "react";
import { createRoot } from "react-dom/profiling";
import { BookItemsCol1 } from "#components/book_item/book_items.tsx";
import { ZqThemeData } from "#core/theme/data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { api } from "#pages/velt_demo/services/api.ts";
import { showPage } from "./show_page.tsx";

const wait = (time: number) => new Promise((done) => setTimeout(done, time));

/** Shows 500 rows of books, and something else below them, and counts how many rows React draws again at a change. */
export async function countRendersOfRows(change: () => unknown, more?: ReactNode) {
  const { data } = await api.books();
  const books = Array.from({ length: 5 }, () => data).flat();
  let renders = 0;
  const rows = books.map((book, i) => (
    <Profiler key={i} id={String(i)} onRender={() => renders++}>
      <BookItemsCol1 items={[book]} />
    </Profiler>
  ));
  const page = (
    <>
      {rows}
      {more}
    </>
  );
  // The profiling build's root goes in here, since React's ordinary production build never calls
  // onRender.
  await showPage(page, "img", createRoot);
  await wait(500);
  // Each row renders at least once when shown. Without this check, a silent Profiler would pass
  // for a perfect result of 0.
  if (renders < books.length) throw new Error("The rows' renders are not counted");
  renders = 0;
  await change();
  await wait(1000);
  return renders;
}

/** Switches to the dark theme. */
export const countRenders = async () => ({
  renders: await countRendersOfRows(() => ZqTheme.setThemeData(ZqThemeData.defaultDark())),
});
