/*
 * Gives the reader a book's opening chapters, or a later pair, and serves batches of recommended
 * books. Chapter ids are made from the book's id and a chapter number, and the same format is read
 * back when the app asks for a later chapter. The batches depend on a counter that all users
 * share.
 */
import type { Feature } from "../feature.ts";
import { type Book, bookOf } from "../library/books.ts";
import { chapterOf } from "../library/chapters.ts";
import { isWebNovel } from "../library/fits.ts";
import { choose } from "../library/lists.ts";

let drawn = 0; // every batch brings other books

/**
 * Chapter 3 of book 12345678 gets the id 1234567803. Reading it back takes exactly ten digits and
 * uses the last two, so the scheme fits eight-digit book ids and chapters 1 to 99.
 */
const chapterId = ({ id }: Book, number: number) => `${id}${String(number).padStart(2, "0")}`;
/** The chapter that such an id names; others mean the first. */
const chapterNumber = (id = "") => (/^\d{10}$/.test(id) && Number(id.slice(-2))) || 1;

export default {
  // The app's reader also asks for a later chapter, by its `chapterId`.
  "GET /api/v1/book/getBookFirstChapter": ({ query }) => {
    const book = bookOf(query.bookId!);
    // Times are in seconds: the book's age in days, times 86,400, is taken from now. Both chapters
    // get the same time.
    const published = Math.round(Date.now() / 1000) - book.age * 86_400;
    const from = chapterNumber(query.chapterId);
    // Two consecutive chapters are sent, and each `secondChapterId` names the one after its own:
    // asked for chapter 3, the answer holds 3 and 4, pointing to 4 and 5.
    const chapterList = [from, from + 1].map((number) => {
      const { title, text } = chapterOf(book, number);
      return {
        chapterContent: text,
        updateTime: published,
        publishTime: published,
        secondChapterId: chapterId(book, number + 1),
        chapterName: title,
      };
    });
    const bookInfo = {
      bookId: book.id,
      bookName: book.name,
      authorId: book.authorId,
      authorName: book.author,
      categoryId: 1,
      categoryName: book.tags[0],
      description: book.blurb,
      bookStatus: book.finished ? "完结" : "连载",
      wordsCount: book.words,
      bookType: 1,
      wholeSale: 0,
      coverUpdateTime: 0,
      isFineLayout: 0,
      isPubFineLayout: 0,
      form: 1,
      isOffline: book.offSale ? 1 : 0,
      totalChapterCount: Math.ceil(book.words / 3000),
    };
    return { bookInfo, chapterInfo: chapterList[0], chapterList };
  },
  "GET /api/v1/book/getTop40Books": ({ query }) => {
    // The seed runs through 50 values, so the 51st batch uses the first one again. A missing, zero
    // or non-numeric count means 40 books.
    const books = choose(`top ${drawn++ % 50}`, Number(query.bookCount) || 40, isWebNovel);
    const items = books.map(({ id, name, author, authorId, tags }, i) => ({
      authorId,
      authorName: author,
      bookId: id,
      bookName: name,
      tags,
      rankName: "必读榜",
      rankNum: i + 1,
      channelCopywriting: "",
      intelliRecomInfoStr: `service_${id}`,
    }));
    return { newWelfareListInfo: { title: "必读金榜", type: 1, items } };
  },
} satisfies Feature;
