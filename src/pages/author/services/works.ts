import type { Book } from "#components/book_item/book.ts";
import { authorStore } from "#components/follow_button/authors.ts";
import { forPresentReader } from "#core/user/reader.ts";
import { api } from "./api.ts";

/** A row of an author's works: the title of a group, or a book with its place in the group. */
export type WorkRow = { title: string; total: number } | { book: Book; index: number; isInCase: boolean };

const rowsOf = (books: readonly Book[], isInCase: boolean, from = 0) =>
  books.map((book, i): WorkRow => ({ book, index: from + i, isInCase }));

/** A page of an author's works; the first comes with the author. Works in cases come all at once. */
export async function loadWorks(authorId: string, pageIndex: number) {
  const learnFollowed = forPresentReader((isFollowed?: boolean) => authorStore.learn(authorId, { isFollowed }));
  const [info, { data }] = await Promise.all([
    pageIndex === 1 ? api.getAuthorInfo(authorId) : undefined,
    api.getAuthorBookList(authorId, pageIndex),
  ]);
  const { hasBookcase, bookcaseInfo, allBookInfo } = data;
  if (info) learnFollowed(info.data.author.isCollect);
  const page = { author: info?.data.author, isOwn: info?.data.isOwn ?? 0 };
  if (hasBookcase === 1) {
    const rows = (bookcaseInfo?.items ?? []).flatMap(({ bookcaseName, bookCnt, bookItems }): WorkRow[] => [
      { title: bookcaseName, total: bookCnt },
      ...rowsOf(bookItems, true),
    ]);
    return { ...page, items: pageIndex === 1 ? rows : [], isLast: true };
  }
  const books = rowsOf(allBookInfo?.items ?? [], false, (pageIndex - 1) * 20);
  const title: WorkRow = { title: "全部作品", total: allBookInfo?.total ?? 0 };
  return { ...page, items: pageIndex === 1 ? [title, ...books] : books, isLast: allBookInfo?.isLast ?? true };
}
