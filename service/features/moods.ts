/*
 * Reports what a reader has felt at which paragraphs, out of the moods map shared with
 * book_comments.ts. feltBy turns the map into flat entries, newest first, and the routes filter,
 * group and page these by book or by chapter. The one thing written here is a made-up past for one
 * user, which goes into the same map.
 */
import { Dice } from "../dice.ts";
import { type Feature, loggedIn, paged } from "../feature.ts";
import { bookOf, books } from "../library/books.ts";
import { perUser, type User } from "../users.ts";
import { moods, paragraphOf } from "./book_comments.ts";

const MOODS = ["1", "2", "3", "4", "5", "6"];

/** The reader of the development host has felt something before. */
const beginnings = perUser((user) => {
  if (user.id !== "10001") return;
  const dice = new Dice(`felt by ${user.id}`);
  // A place drawn twice just has its mood overwritten, so a book can end up with fewer moods than
  // the loop has rounds.
  for (const { id } of dice.some(books, 23))
    for (let i = dice.whole(1, 5); i > 0; i--)
      moods(user).set(`book ${id} ${dice.whole(1, 3)} ${dice.whole(1, 6)}`, dice.whole(1, 6));
});

/** What a reader has felt, the newest first. */
function feltBy(user: User) {
  // Has to come before moods is read, or the first answer would lack the made-up past.
  beginnings(loggedIn(user));
  // A Map keeps the order of insertion, so reversing a copy gives the newest first. The key "book
  // 12 3 5" becomes book 12, chapter 3, paragraph 5.
  return [...moods(user)].reverse().map(([place, mood]) => {
    const [, bookId = "", chapterId = "", paragraphId = ""] = place.split(" ");
    return { bookId, chapterId, paragraphId, emotionId: String(mood) };
  });
}

type Felt = ReturnType<typeof feltBy>;

/** A book, and how often a reader has felt what in it. */
function countsOf(bookId: string, felt: Felt) {
  // Trusts the caller to pass moods of this book alone, since it does not compare bookId. Moods
  // that were not felt are still listed, with "0".
  const { name, author } = bookOf(bookId);
  const countOf = (emotionId: string) => String(felt.filter((mood) => mood.emotionId === emotionId).length);
  return {
    bookName: name,
    authorName: author,
    allEmotionCnt: String(felt.length),
    emotionList: MOODS.map((emotionId) => ({ emotionId, emotionCnt: countOf(emotionId) })),
  };
}

const chapterName = (chapterId: string) => `第${chapterId}章`;

/** What a reader has felt, book by book, and chapter by chapter within one. */
export default {
  "GET /api/v1/emotion/getEmotionList": ({ query, user }) => {
    const felt = feltBy(user);
    // A Set keeps first appearances, so the books stand in the order of their latest mood.
    const page = paged([...new Set(felt.map(({ bookId }) => bookId))], query);
    const items = page.items.map((bookId) => {
      const ofBook = felt.filter((mood) => mood.bookId === bookId);
      const newest = ofBook[0]!;
      const paragraphContent = paragraphOf(newest);
      return { ...newest, ...countsOf(bookId, ofBook), chapterName: chapterName(newest.chapterId), paragraphContent };
    });
    // The total counts moods, while the pages count books.
    return { ...page, total: felt.length, items };
  },
  "GET /api/v1/emotion/getBookEmotionCount": ({ query: { bookId = "" }, user }) =>
    countsOf(
      bookId,
      feltBy(user).filter((mood) => mood.bookId === bookId),
    ),
  "GET /api/v1/emotion/getBookEmotionList": ({ query, user }) => {
    const { bookId, emotionId = "-1", order } = query;
    const isWanted = (mood: Felt[number]) =>
      mood.bookId === bookId && (emotionId === "-1" || mood.emotionId === emotionId);
    const felt = feltBy(user).filter(isWanted);
    // Compared as numbers, because as text "10" would come before "9".
    const chapters = [...new Set(felt.map(({ chapterId }) => chapterId))].sort((a, b) => Number(a) - Number(b));
    // Paging is by chapter, so a chapter brings all its wanted paragraphs along, however many.
    const page = paged(order === "2" ? chapters.reverse() : chapters, query);
    const items = page.items.map((chapterId) => ({
      chapterId,
      chapterName: chapterName(chapterId),
      paragraphList: felt
        .filter((mood) => mood.chapterId === chapterId)
        .map((mood) => ({ paragraphContent: paragraphOf(mood), emotionId: mood.emotionId })),
    }));
    return { ...page, items };
  },
} satisfies Feature;
