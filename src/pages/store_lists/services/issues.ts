import { Book } from "#components/book_item/book.ts";
import { api } from "#pages/book_store/services/api.ts";

/** The picks of a day or of an issue. */
export interface Issue {
  title: string;
  subtitle: string;
  books: Book[];
  /** A day's books stand side by side. */
  isRow: boolean;
}

export interface Slot {
  /** The store's page, and its section. */
  recPageName: string;
  recName: string;
}

const MOST = 99;

export const isMemberDailyNewest = ({ recPageName, recName }: Slot) =>
  recPageName === "member" && recName === "dailyNewest";
/** Its weeks follow each other without headings. */
export const isWeekly = ({ recName }: Slot) => recName === "weeklyUniqueBooks";

async function loadDays(pageIndex: number) {
  const { isLast, items } = (await api.getStoreMemberDailyNewest(pageIndex)).data;
  const days = items.map(({ date = "", bookList = [] }): Issue => {
    const count = bookList.length > MOST ? `${MOST}+` : bookList.length;
    return { title: date, subtitle: `入库${count}本书`, books: Book.multipleDecode(bookList), isRow: true };
  });
  return { isLast, items: days };
}

/** A page of what a section of the store has shown before, one issue after the other. */
export async function loadIssues(slot: Slot, pageIndex: number) {
  if (isMemberDailyNewest(slot)) return loadDays(pageIndex);
  const { recPageName, recName } = slot;
  const { data } = await api.getRecommendHistory(recPageName, recName, pageIndex, isWeekly(slot) ? 10 : 1);
  const { themeName, qihao, startTime = "", endTime = "", isLast, items = [] } = data;
  const title = `第${qihao || "--"}期${themeName ? `·${themeName}` : ""}`;
  const issue = { title, subtitle: `${startTime}-${endTime}`, books: Book.multipleDecode(items), isRow: false };
  return { isLast, items: issue.books.length ? [issue] : [] };
}
