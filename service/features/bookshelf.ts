import { type Feature, loggedIn, Refusal } from "../feature.ts";
import { type Book, bookOf } from "../library/books.ts";
import { isFree, isWebNovel } from "../library/fits.ts";
import { brief, choose } from "../library/lists.ts";
import { perUser, type User, userOf } from "../users.ts";

const DAY = 86_400_000;
const LIMIT = 1000;
/** The service's words for a pin: set, taken off, never set. */
const PINNED = 100;
const NEVER_PINNED = 200;

interface Entry {
  isTop: number;
  isDeleted: boolean;
  /** When it was last changed, from whatever device. */
  changedAt: number;
  /** When its reader did that, by the clock of their device. */
  opTime: number;
}

interface Change {
  bookId: string;
  isTop?: number;
  opTime?: number | null;
}

let lastMoment = 0;
/** The time, but never the same twice: what changed after a synchronisation is told by the next. */
function moment() {
  lastMoment = Math.max(lastMoment + 1, Date.now());
  return lastMoment;
}

/**
 * Requests can come late: what the reader did last counts, and all their devices hear of it. A device that has never pinned
 * a book says nothing of the others' pins.
 */
function put(shelf: Map<string, Entry>, { bookId, isTop = NEVER_PINNED, opTime }: Change, isDeleted = false) {
  const known = shelf.get(bookId);
  const keepsPin = known && !known.isDeleted && isTop === NEVER_PINNED;
  const change = { isTop: keepsPin ? known.isTop : isTop, isDeleted, opTime: opTime ?? Date.now() };
  shelf.set(bookId, { ...(known && known.opTime > change.opTime ? known : change), changedAt: moment() });
}

/** Readers that the service knows have books already; others begin with an empty shelf. */
const shelves = perUser(({ id }: User) => {
  const shelf = new Map<string, Entry>();
  const known = ["10001", "10002", "10003"].includes(id) ? choose(`shelf ${id}`, 24, () => true) : [];
  for (const [i, book] of known.entries())
    put(shelf, { bookId: book.id, isTop: i === 5 ? PINNED : NEVER_PINNED, opTime: 0 });
  return shelf;
});
/** The books on a reader's shelf. */
export const booksOf = (user: User) =>
  user.isGuest ? [] : [...shelves(user)].flatMap(([bookId, { isDeleted }]) => (isDeleted ? [] : [bookOf(bookId)]));
const preloaded = perUser(() => ({ status: 0 }));

const chapterCount = ({ words }: Book) => Math.ceil(words / 3000);
/** As long as the ids of real chapters, and a number in answers. */
const chapterId = (book: Book) => BigInt(book.id) * 10_000_000_000n + BigInt(chapterCount(book));

const chapter = (book: Book) => ({
  name: `第${chapterCount(book)}章 ${book.finished ? "终章" : book.tags[0]}`,
  time: Math.round(Date.now() - book.quiet * DAY),
});

const known = (book: Book) => ({
  bookName: book.name,
  authorId: String(book.authorId),
  authorName: book.author,
  isVip: isFree(book) ? 0 : 1,
  bookStatus: book.finished ? "完结" : "连载",
  categoryId: 1,
  categoryName: book.tags[0],
  description: book.blurb,
  bookType: 1,
  wholeSale: 0,
  coverUpdateTime: 0,
  isFineLayout: 0,
  isPubFineLayout: 0,
  isOffline: book.offSale ? 1 : 0,
  channelType: 1,
});

/** A book as the shelf's own answers have it, with ids of chapters as numbers. */
const shelfBook = (bookId: string) => {
  const book = bookOf(bookId);
  const { name, time } = chapter(book);
  return {
    bookId,
    ...known(book),
    wordsCnt: book.words,
    lastVipChapterId: chapterId(book),
    lastVipChapterName: name,
    lastVipChapterTime: time,
    lastChapterId: chapterId(book),
    lastChapterName: name,
    lastChapterTime: time,
  };
};

function bookInfo(bookId: string) {
  const book = bookOf(bookId);
  const { name, time } = chapter(book);
  const [count, unit] = brief(book.words).endsWith("万")
    ? [brief(book.words).slice(0, -1), "万字"]
    : [book.words, "字"];
  return {
    bookId,
    ...known(book),
    lastVipChapterId: String(chapterId(book)),
    lastVipChapterName: name,
    lastVipChapterTime: time,
    lastChapterId: String(chapterId(book)),
    lastChapterName: name,
    lastChapterTime: time,
    wordsCount: book.words,
    totalChapterCount: chapterCount(book),
    collectCount: Math.round(book.heat * 90_000),
    tag: book.tags.map((tagName, i) => ({ tagId: i + 1, tagName })),
    form: 1,
    intelliRecomInfoStr: `service_${book.id}`,
    wordsCountStr: { count: String(count), unit },
    collectCountStr: { count: brief(book.heat * 90_000), unit: "人收藏" },
    isMemberSerialBook: book.memberFree ? 1 : 0,
  };
}

const split = (bookIds = "") => bookIds.split(",").filter(Boolean);

/** Some books that members read for free cease to be so within two weeks. */
const expires = (book: Book) => (book.memberFree && book.heat < 0.3 ? Date.now() + (1 + book.heat * 40) * DAY : 0);

export default {
  "POST /api/v1/bookshelf/sync": ({ body, user }) => {
    const { lastSyncTime = 0, syncInfo } = body;
    const shelf = user.isGuest ? new Map<string, Entry>() : shelves(user);
    for (const change of [...syncInfo.addBooks, ...syncInfo.updateBooks]) put(shelf, change);
    for (const change of syncInfo.delBooks) put(shelf, change, true);
    const changed = [...shelf].filter(([, { changedAt }]) => changedAt > lastSyncTime);
    const newBooks = [...shelf.keys()].map(bookOf).filter((book) => chapter(book).time > lastSyncTime);
    return {
      serverTime: moment(),
      newBookList: newBooks.map((book) => ({
        bookId: Number(book.id),
        chapterId: chapterId(book),
        chapterName: chapter(book).name,
        chapterTime: chapter(book).time,
        isFineLayout: 0,
        isPubFineLayout: 0,
        isOffline: book.offSale ? 1 : 0,
        channelType: 1,
      })),
      shelfInfo: {
        bookInfo: changed
          .filter(([, { isDeleted }]) => !isDeleted)
          .map(([bookId, { isTop }]) => ({ ...shelfBook(bookId), isTop })),
        delBookId: changed.filter(([, { isDeleted }]) => isDeleted).map(([bookId]) => BigInt(bookId)),
      },
    };
  },
  "GET /api/v1/readProgress/batchGet": ({ query }) => ({
    list: split(query.bookIds).map((bookId) => ({
      bookId,
      chapterNum: chapterCount(bookOf(bookId)),
      lastReadingProcess: {},
    })),
  }),
  "GET /api/v3/book/memberSerialInfos": ({ query }) => ({
    items: split(query.bookIds).map((bookId) => ({
      bookId,
      isMemberSerialBook: bookOf(bookId).memberFree ? 1 : 0,
      memberSerialExpiredTime: Math.round(expires(bookOf(bookId))),
    })),
  }),
  "GET /api/v1/client/getAndroidConfig": () => ({ cloudSetting: { bookshelfLimit: LIMIT } }),
  "GET /api/v1/bookshelf/getPreloadStatus": ({ user }) => ({ preloadStatus: preloaded(user).status }),
  "GET /api/v1/bookshelf/setPreloadStatus": ({ user }) => {
    preloaded(user).status = 1;
  },
  "GET /api/v1/bookshelf/preloadBook": () =>
    choose("preload", 3).map(({ id }) => ({
      ...shelfBook(id),
      intelliRecomInfoStr: `service_${id}`,
      reason: "新书友都在看",
    })),
  "GET /api/v1/bookshelf/getAct": () => ({
    imgUrl: "/pictures/medal/礼/fan4",
    jumpUrl: "/welfare",
    adId: 31,
  }),
  "GET /api/v1/bookShortage/list": () => ({
    bookList: choose("shortage", 8).map((book) => {
      const info = bookInfo(book.id);
      return { ...info, tags: book.tags, desc: book.blurb, bookStatusStr: info.bookStatus, recommendStr: book.tags[0] };
    }),
  }),
  "GET /api/v1/readDuration/bookShortage": ({ user }) => ({
    totalMins: user.isGuest ? 0 : 46,
    totalAmount: user.isGuest ? 0 : 20,
    status: user.membership ? 0 : 1, // 0: a reward can be fetched
    needTimeStr: "再读14分钟领奖",
  }),
  "GET /api/v3/book/info": ({ query }) => {
    const book = bookOf(query.bookId!);
    return {
      bookInfo: bookInfo(query.bookId!),
      authorInfo: { authorId: String(book.authorId), authorName: book.author, authorGuid: "10003" },
      similarRecommendInfo: choose(`like ${book.name}`, 6, isWebNovel).map(({ id, name, author, authorId }) => ({
        bookId: id,
        bookName: name,
        authorId: String(authorId),
        authorName: author,
        intelligent: 1,
        intelliRecomInfoStr: `service_${id}`,
        type: "1",
      })),
    };
  },
  /**
   * Changes a reader's shelf as another of their devices would: `{ user, add: [ids], delete: [ids], top: [ids] }`, and
   * gives the ids that are on it. `adopts: true` lets the reader take over a guest's books once more.
   */
  "POST /dev/bookshelf": ({ body }) => {
    const { user, add = [], delete: deleted = [], top = [], adopts } = body ?? {};
    if (![add, deleted, top].every(Array.isArray)) throw new Refusal(400, "add, delete and top are lists of ids");
    const reader = loggedIn(userOf(String(user)));
    const shelf = shelves(reader);
    if (adopts) preloaded(reader).status = 0;
    for (const bookId of add) put(shelf, { bookId: String(bookId) });
    for (const bookId of top) put(shelf, { bookId: String(bookId), isTop: PINNED });
    for (const bookId of deleted) put(shelf, { bookId: String(bookId) }, true);
    return [...shelf].filter(([, { isDeleted }]) => !isDeleted).map(([bookId]) => bookId);
  },
} satisfies Feature;
