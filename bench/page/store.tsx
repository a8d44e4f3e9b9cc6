/*
 * Fetches two pages of the store's index at once, joins their sections into one list, and gives
 * the time until that windowed list has painted an image.
 */
import { VList } from "virtua";
import { buildModules } from "#pages/book_store/book_store_index/build_modules.tsx";
import { api } from "#pages/book_store/services/api.ts";
import { showPage } from "./show_page.tsx";

/** The sections of the store's home in a plain windowed list. */
export async function showPlain() {
  const pages = await Promise.all([1, 2].map((page) => api.getStoreIndex(page)));
  // Only the first page gets true here.
  const sections = pages.flatMap(({ data }, i) => buildModules(data, !i));
  return showPage(
    <VList data={sections} itemSize={200} bufferSize={600}>
      {(section, i) => <div key={i}>{section}</div>}
    </VList>,
    "img",
  );
}
