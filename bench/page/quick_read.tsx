/*
 * Shows the quick-read screen with twelve books whose first chapters are each made 10,000
 * characters long. They are put into the box under their books' ids before the screen comes up.
 */
import { HiveManager } from "#core/storage/hive_manager.ts";
import RecommendQuickRead from "#pages/quick_read/quick_read.tsx";
import { api } from "#pages/quick_read/services/api.ts";
import { showPage } from "./show_page.tsx";

const LENGTH = 10_000;

/** A dozen books with long first chapters. */
export async function show() {
  const { data } = await api.getBookList(12);
  const books = data!.newWelfareListInfo!.items;
  const box = await HiveManager.box("recommend_quick_read_content");
  for (const { bookId } of books) {
    const answer = await api.getBookFirstChapter(bookId);
    const [chapter] = answer.data.chapterList;
    const text = `${chapter!.chapterContent}\n`;
    // A text of 3,000 characters is repeated four times and cut from 12,000 to 10,000; one that is
    // already longer is only cut.
    const chapterContent = text.repeat(Math.ceil(LENGTH / text.length)).slice(0, LENGTH);
    // Keeps the rest of the answer as the service sent it, but only the first chapter of the list.
    await box.put(bookId, { ...answer, data: { ...answer.data, chapterList: [{ ...chapter, chapterContent }] } });
  }
  return showPage(<RecommendQuickRead bookId="" books={JSON.stringify(books)} isFromRead="1" />, "article");
}
