/*
 * Serves sample data for a gallery of list components: long paged comments, an empty list, a
 * request that fails each time, ranked books, book lists and ads. The comments and book lists are
 * built once, when the module loads, and requests then share them; the book rows are made anew for
 * each request.
 */
import { Dice } from "../dice.ts";
import { type Feature, paged, Refusal } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { books } from "../library/books.ts";
import { card } from "../library/lists.ts";
import { readers } from "../library/people.ts";
import { remark } from "../library/remarks.ts";

/** As uneven as comments are: from one line to a dozen, with up to three replies. */
const comments = Array.from({ length: 2000 }, (_, i) => {
  // Seeding by index keeps one comment's rolls apart from another's. Replies take two rolls: the
  // first leaves none unless it reaches 1, and only then does a second set their number.
  const dice = new Dice(`comment ${i}`);
  const name = dice.one(readers).name;
  return {
    id: i + 1,
    name,
    avatarUrl: `/pictures/avatar/${name}`,
    text: remark(dice, dice.roll() < 0.2 ? 10 : 3),
    likes: dice.whole(0, 999),
    replies: Array.from({ length: dice.whole(-3, 3) < 1 ? 0 : dice.whole(1, 3) }, () => ({
      name: dice.one(readers).name,
      text: remark(dice, 1),
    })),
  };
});

const BOOK_LISTS = [
  [
    "睡前读两章，第二天嘴角还是弯的",
    "都是慢慢靠近的故事，没有误会连环套，也没有催泪弹。适合关了灯，把屏幕调暗，一章接一章地看。",
  ],
  ["古言白月光", "写风雪夜归人，也写灯下补衣裳。"],
  ["通宵预警", "看之前先把闹钟定好。"],
];

/**
 * The position shapes the row: ids count up from 1092, only the first list has the very long owner
 * name, and the covers asked for fall from 5 to 3 to 1.
 */
const bookLists = BOOK_LISTS.map(([bookListName, recommendation], i) => {
  const dice = new Dice(bookListName!);
  return {
    id: 1092 + i,
    bookListName,
    recommendation,
    ownerName: i ? dice.one(readers).name : "一位名字长得让人想给她单独开一行的书友小姐姐",
    bookCount: dice.whole(3, 60),
    collectCountStr: "1.2万",
    commentCount: dice.whole(0, 300),
    redBean: { count: String(dice.whole(1, 900)), unit: "" },
    updateTime: "2026-12-30更新",
    coverBookIdList: dice.some(books, 5 - 2 * i).map(({ id }) => id),
  };
});

/** For the gallery of components. */
export default {
  "GET /api/v1/demo/comments": ({ query }) => {
    const { items, pageIndex, pageSize, ...page } = paged(comments, query);
    // Somebody says something while the reader scrolls, so that the last row of each page comes again on the next one.
    const again = comments.slice(0, (pageIndex - 1) * pageSize).slice(-1);
    // With 20 rows to a page, page 2 starts with comment 20 again and then brings 21 to 40, one
    // row more than the page size. On page 1 the slice is empty, so nothing is repeated.
    return { ...page, pageIndex, pageSize, items: [...again, ...items] };
  },
  "GET /api/v1/demo/empty": () => ({ isLast: 1, items: [] }),
  "GET /api/v1/demo/failing": () => {
    throw new Refusal(1001, "服务开小差了，请稍后再试");
  },
  "GET /api/v1/demo/books": () => books.slice(0, 100).map((book, i) => ({ ...card(book), rankNum: i + 1 })),
  "GET /api/v1/demo/bookLists": () => bookLists,
  "GET /api/v1/demo/ads": () => ads(686, 232),
} satisfies Feature;
