import { Dice } from "../dice.ts";
import { type Feature, loggedIn, paged } from "../feature.ts";
import { bookOf, books } from "../library/books.ts";
import { perUser } from "../users.ts";
import { moods, paragraphOf } from "./book_comments.ts";

const MOODS = ["1", "2", "3", "4", "5", "6"];

/** The reader of the development host has felt something before. */
const beginnings = perUser((user) => {
  if (user.id !== "10001") return;
  const dice = new Dice(`felt by ${user.id}`);
  for (const { id } of dice.some(books, 23))
    for (let i = dice.whole(1, 5); i > 0; i--)
      moods(user).set(`book ${id} ${dice.whole(1, 3)} ${dice.whole(1, 6)}`, dice.whole(1, 6));
});

/** What a reader has felt, book by book. */
export default {
  "GET /api/v1/emotion/getEmotionList": ({ query, user }) => {
    beginnings(loggedIn(user));
    const felt = [...moods(user)].reverse().map(([place, mood]) => {
      const [, bookId = "", chapterId = "", paragraphId = ""] = place.split(" ");
      return { bookId, chapterId, paragraphId, emotionId: String(mood) };
    });
    const page = paged([...new Set(felt.map(({ bookId }) => bookId))], query);
    const items = page.items.map((bookId) => {
      const ofBook = felt.filter((mood) => mood.bookId === bookId);
      const [newest] = ofBook;
      const { name, author } = bookOf(bookId);
      return {
        ...newest,
        bookName: name,
        authorName: author,
        allEmotionCnt: String(ofBook.length),
        emotionList: MOODS.map((emotionId) => ({
          emotionId,
          emotionCnt: String(ofBook.filter((mood) => mood.emotionId === emotionId).length),
        })),
        chapterName: `第${newest!.chapterId}章`,
        paragraphContent: paragraphOf(newest!),
      };
    });
    return { ...page, total: felt.length, items };
  },
} satisfies Feature;
