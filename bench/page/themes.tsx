import { Profiler } from "react";
import { createRoot } from "react-dom/profiling";
import { BookItemsCol1 } from "#components/book_item/book_items.tsx";
import { ZqThemeData } from "#core/theme/data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { api } from "#pages/velt_demo/services/api.ts";
import { showPage } from "./show_page.tsx";

const wait = (time: number) => new Promise((done) => setTimeout(done, time));

/** Switches to the dark theme under 500 rows, and counts how many of them React draws again. */
export async function countRenders() {
  const { data } = await api.books();
  const books = Array.from({ length: 5 }, () => data).flat();
  let renders = 0;
  const rows = books.map((book, i) => (
    <Profiler key={i} id={String(i)} onRender={() => renders++}>
      <BookItemsCol1 items={[book]} />
    </Profiler>
  ));
  await showPage(rows, "img", createRoot);
  await wait(500);
  if (renders < books.length) throw new Error("The rows' renders are not counted");
  renders = 0;
  ZqTheme.setThemeData(ZqThemeData.defaultDark());
  await wait(1000);
  return { renders };
}
