import { BookItemsCol4 } from "#components/book_item/book_items.tsx";
import { api } from "#pages/velt_demo/services/api.ts";
import { paintCopy } from "./first_paint.ts";
import { showPage } from "./show_page.tsx";

/** From a hundred books to the picture of them. */
export async function showLayout() {
  const { data } = await api.books();
  return showPage(<BookItemsCol4 items={data} />, "img");
}

/** The same markup without a script. */
export async function showMarkup() {
  await showLayout();
  return paintCopy("img");
}
