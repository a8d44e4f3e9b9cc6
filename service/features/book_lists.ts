/*
 * Serves the app's book lists: rankings, one list with its books, comments, bean votes, likes,
 * collections and the editing of a reader's own lists. The routes change the library's list
 * objects in place and build answers from shared shapes: infoOf widens listCard, and cards pages
 * it. What a reader has collected or liked is kept in per-user sets and added to a list's own
 * figures when an answer is built. Blocked lists stay out of orderings and rankings through seen,
 * while myList still gives them to their owner.
 */
import { type Call, type Feature, loggedIn, paged, Refusal } from "../feature.ts";
import {
  type BookList,
  bookListOf,
  bookLists,
  deleteBookList,
  foundBookList,
  MOST_BOOKS,
  MOST_LISTS,
  ownBookList,
} from "../library/book_lists.ts";
import { type Book, bookOf } from "../library/books.ts";
import { brief, card } from "../library/lists.ts";
import { personById, personCard, personOf } from "../library/people.ts";
import { beans, giveBeans } from "../library/red_beans.ts";
import { addComment, commentCard, commentsAt, remove } from "../library/talk.ts";
import { perUser, type User } from "../users.ts";

export const collected = perUser(() => new Set<BookList>());
/** The books that a reader likes in a list: "300 10086". */
const liked = perUser(() => new Set<string>());

/**
 * The day in UTC as YYYY-MM-DD, whatever the time zone of the server.
 */
const date = (time: number) => new Date(time).toISOString().slice(0, 10);
const covers = ({ books }: BookList) => books.slice(0, 3).map(({ id }) => id);
/**
 * The stored count leaves this reader out, so 41 becomes 42 once they have collected the list and
 * 41 again when they cancel.
 */
const collectors = (user: User, list: BookList) => list.collected + (collected(user).has(list) ? 1 : 0);
/**
 * The app takes number and unit apart, so the 万 is cut out of the text: 9999 has an empty unit,
 * 10000 has 万.
 */
const beansOf = (count: number) => ({ count: brief(count).replace("万", ""), unit: count < 10_000 ? "" : "万" });

export function commentsOf({ id }: BookList) {
  // The number depends on the id alone, so a list keeps it between requests: "123" gets 123 % 50 =
  // 23, "301" gets 0 as a multiple of 7.
  const count = id === "300" ? 120 : Number(id) % 7 === 0 || id.startsWith("70") ? 0 : Number(id) % 50;
  return commentsAt(`booklist ${id}`, { count });
}

/** The record of a list among others. */
export const listCard = (user: User, list: BookList) => ({
  id: list.id,
  bookListName: list.name,
  recommendation: list.about,
  ownerName: list.owner,
  bookCount: list.books.length,
  collectCount: collectors(user, list),
  commentCount: commentsOf(list).length,
  redBean: beansOf(list.beans.total),
  updateTime: `${date(list.changedAt)}更新`,
  coverBookIdList: covers(list),
});

function infoOf(user: User, list: BookList) {
  // The reader's own record comes from the user at hand, anybody else's from a lookup by id.
  const owner = list.ownerId === user.id ? personOf(user) : personById(list.ownerId);
  const { avatar, pendantUrl, expLevel } = personCard(owner);
  return {
    ...listCard(user, list),
    redBeanStr: brief(list.beans.total),
    maxBookCount: MOST_BOOKS,
    blockFlag: list.isBlocked ? 1 : 0,
    createTime: date(list.createdAt),
    ownerId: list.ownerId,
    ownerAvatar: avatar,
    pendantUrl,
    changeNameColor: owner.membership ? 1 : 0,
    expLevel,
    isOwner: user.id && list.ownerId === user.id ? 1 : 0,
    isFull: list.books.length >= MOST_BOOKS ? 1 : 0,
    isCollect: collected(user).has(list),
    isRec: list.isRecommended ? 1 : 0,
    clues: list.notice ?? "",
  };
}

function bookIn(user: User, list: BookList, book: Book) {
  // The same key, list id then book id, that likeBook writes; if one changes, the other has to
  // follow or likes are no longer found.
  const key = `${list.id} ${book.id}`;
  // Likes of other readers, derived from heat and the same on each request: a heat of 0.5 gives
  // 0.0625 * 400 = 25. The reader's own like is added on top.
  const others = Math.floor(book.heat ** 4 * 400);
  const isLiked = liked(user).has(key);
  return {
    ...card(book),
    recommendation: list.words.get(book.id),
    isLike: isLiked ? 1 : 0,
    likeCount: others + (isLiked ? 1 : 0),
  };
}

/**
 * Filtering gives a new array each time, so callers may sort it without reordering bookLists.
 */
const seen = () => bookLists.filter(({ isBlocked }) => !isBlocked);
/**
 * Lists without beans in the period are dropped before sorting, so a ranking can have fewer than
 * 50 entries or be empty.
 */
const ranked = (period: "week" | "total") =>
  seen()
    .filter(({ beans }) => beans[period])
    .sort((a, b) => b.beans[period] - a.beans[period])
    .slice(0, 50);

/**
 * Pages first and builds cards afterwards, so that comments and covers are worked out for the
 * shown lists only.
 */
const cards = ({ query, user }: Call, lists: readonly BookList[]) => {
  const page = paged(lists, query);
  return { ...page, items: page.items.map((list) => listCard(user, list)) };
};

/** Texts of up to so many characters; others are refused as the app would refuse them. */
function checked(text: string, least: number, most: number) {
  // Both bounds are allowed, and length counts UTF-16 units, so most emoji count as two or more.
  if (text.length < least || text.length > most) throw new Refusal(1002, `请输入${least}到${most}个字`);
  if (text.includes("违禁词")) throw new Refusal(1006, "内容含敏感词，请修改后提交");
  return text;
}

/**
 * Where a list stands in the total ranking. Rank 0 means that it is not among the ranked lists.
 * The missing beans are counted to one more than the last ranked total: with 500 there, a list of
 * 480 needs 21, and one of 501 or more needs 0. At least one unblocked list must have beans, since
 * the last entry is read without a check.
 */
function placeOf(list: BookList) {
  const ranking = ranked("total");
  const last = ranking.at(-1)!.beans.total;
  return {
    rank: ranking.indexOf(list) + 1,
    rankRedBeanCnt: Math.max(0, last + 1 - list.beans.total),
    redBean: beansOf(list.beans.total),
  };
}

/**
 * The words are checked before anything is stored, so a refusal leaves both the old words and the
 * time of change as they were.
 */
function put(list: BookList, bookId: string, words: string) {
  list.words.set(bookId, checked(words, 5, 1000));
  list.changedAt = Date.now();
}

export default {
  "GET /api/v1/bookList/orderList": (call) => {
    // Order "4" sorts by creation, newest first; any other value, or none, sorts by the stored
    // number of collectors.
    const newest = call.query.order === "4";
    const lists = seen().sort((a, b) => (newest ? b.createdAt - a.createdAt : b.collected - a.collected));
    // Long lists in the library's own order. The slice below skips the first and takes up to
    // three, one for each colour.
    const recommended = seen().filter(({ books }) => books.length > 20);
    return {
      blRedBeanRank: { title: "书单红豆榜", coverBookIdList: covers(ranked("week")[0]!) },
      bookListRec: recommended.slice(1, 4).map((list, i) => ({
        id: list.id,
        bookListName: list.name,
        coverBookIdList: covers(list),
        bookColor: ["#e8eef7", "#f7ece8", "#e9f4ea"][i],
      })),
      list: cards(call, lists),
    };
  },
  "GET /api/v1/bookList/bookList": ({ query, user }) => {
    const list = bookListOf(query.id);
    const page = paged(list.books, query);
    return {
      maxBooks: MOST_BOOKS,
      info: infoOf(user, list),
      list: { ...page, items: page.items.map((book) => bookIn(user, list, book)) },
    };
  },
  "GET /api/v1/bookList/getOtherBookList": (call) => {
    const { ownerId, bookListId } = call.query;
    const others = seen().filter((list) => list.ownerId === ownerId && list.id !== bookListId);
    return { ...cards(call, others), bookListId, ownerId };
  },
  "GET /api/v1/bookList/getCommentList": ({ query, user }) => {
    const list = bookListOf(query.bookListId);
    // The whole thread is needed besides the page, because a comment's level is its place in all
    // of it: of 120 comments the first has level 120 and the last has 1, on whatever page they
    // are.
    const comments = commentsOf(list);
    const page = paged(comments, query);
    const items = page.items.map((comment) => ({
      ...commentCard(user, comment, 0),
      level: comments.length - comments.indexOf(comment),
      type: 4,
      bookListId: list.id,
      bookListName: list.name,
    }));
    // Here isLast is a boolean, unlike the 1 that paged gives, so it must come after the spread.
    return { ...page, isLast: page.isLast === 1, bookListId: list.id, items };
  },
  "GET /api/v1/bookList/getRedBeanRankList": (call) => {
    const type = Number(call.query.type);
    // Everything but 1 means the total. The beans of the chosen period replace those that listCard
    // puts in, which are the total.
    const period = type === 1 ? "week" : "total";
    const page = paged(ranked(period), call.query);
    const items = page.items.map((list) => ({ ...listCard(call.user, list), redBean: beansOf(list.beans[period]) }));
    return { ...page, type, items };
  },
  "GET /api/v1/bookList/getRedBeanInfo": ({ query, user }) => {
    const list = bookListOf(query.bookListId);
    // The account decides the status: 0 while the reader has beans to give, 1 when there are none.
    const { account } = beans(user);
    return {
      ...placeOf(list),
      bookListId: list.id,
      ownerId: list.ownerId,
      account,
      canVoteRedBeanCnt: account,
      status: account ? 0 : 1,
      actionText: "红豆用完了，去赚红豆",
      actionUrl: "/my/redBean",
    };
  },
  "POST /api/v1/bookList/useRedBean": ({ body, user }) => {
    const list = bookListOf(body.bookListId);
    // Taken from the reader first: should this throw, the list's figures stay untouched. The place
    // is worked out after both sums, so the answer has the new rank.
    giveBeans(user, body.count);
    list.beans.week += body.count;
    list.beans.total += body.count;
    return { ...placeOf(list), account: beans(user).account };
  },

  "POST /api/v1/bookList/addComment": ({ body, user }) => {
    // Called for its effect, not its result: it asks for the thread with this list's own count
    // before addComment uses the same key.
    commentsOf(bookListOf(body.bookListId));
    const comment = addComment(user, `booklist ${body.bookListId}`, { content: body.content });
    // A commentId of "0" stands for a comment on the list itself; with any other, the text is
    // given the name of whoever is answered.
    const isAnswer = body.commentId !== "0";
    if (isAnswer) comment.content = `回复@${body.replyUserName}：${comment.content}`;
  },
  "POST /api/v1/bookList/deleteComment": ({ body, user }) => remove(user, body.commentId),
  "POST /api/v1/bookList/likeBook": ({ body, user }) => {
    const key = `${body.bookListId} ${body.bookId}`;
    // Only the number 1 likes; every other status takes the like back. With a set, repeated
    // requests change nothing more.
    liked(loggedIn(user))[body.status === 1 ? "add" : "delete"](key);
  },
  "POST /api/v1/bookList/collect": ({ body, user }) => void collected(loggedIn(user)).add(bookListOf(body.id)),
  "POST /api/v1/bookList/cancelCollect": ({ body, user }) => void collected(loggedIn(user)).delete(bookListOf(body.id)),
  "POST /api/v1/bookList/cancelCollectBatch": ({ body, user }) => {
    for (const id of body.idList) collected(loggedIn(user)).delete(bookListOf(id));
  },

  "GET /api/v1/bookList/myList": ({ user }) => {
    // Filters bookLists itself and not seen(), so owners also get their blocked lists. All come as
    // one page.
    const own = bookLists.filter(({ ownerId }) => ownerId === loggedIn(user).id);
    const items = own.map((list) => listCard(user, list));
    return { total: own.length, pageIndex: 1, pageSize: MOST_LISTS, isLast: 1, maxNum: MOST_LISTS, items };
  },
  "GET /api/v1/bookList/collectList": (call) => cards(call, [...collected(loggedIn(call.user))].reverse()),
  "POST /api/v1/bookList/add": ({ body, user }) => ({
    id: foundBookList(loggedIn(user), checked(body.name, 2, 25), checked(body.recommendation, 5, 500)).id,
  }),
  "POST /api/v1/bookList/edit": ({ body, user }) => {
    const list = ownBookList(user, String(body.id));
    list.name = checked(body.name, 2, 25);
    list.about = checked(body.recommendation, 5, 500);
    list.changedAt = Date.now();
  },
  "POST /api/v1/bookList/del": ({ body, user }) => deleteBookList(user, body.id),
  "POST /api/v1/bookList/delBatch": ({ body, user }) => {
    for (const id of body.idList) ownBookList(user, id); // all or none
    for (const id of body.idList) deleteBookList(user, id);
  },

  "GET /api/v1/bookList/bookListAndBookInfo": ({ query, user }) => {
    const list = ownBookList(user, query.id!);
    // A book that is not in the list yet is looked up in the library, so the app can ask before
    // adding it; its recommendation is then undefined unless words are stored for it.
    const book = list.books.find(({ id }) => id === query.bookId) ?? bookOf(query.bookId!);
    return {
      id: list.id,
      bookId: book.id,
      bookListName: list.name,
      recommendation: list.words.get(book.id),
      bookInfo: {
        enableBookList: book.offSale ? 0 : 1,
        bookName: book.name,
        authorName: book.author,
        description: book.blurb,
      },
    };
  },
  "POST /api/v1/bookList/addBook": ({ body, user }) => {
    const list = ownBookList(user, body.id);
    const book = bookOf(body.bookId);
    if (list.books.length >= MOST_BOOKS) throw new Refusal(1008, `最多添加${MOST_BOOKS}部作品哦`);
    // Compares objects and not ids, so it relies on bookOf giving the same object that the list
    // holds.
    if (list.books.includes(book)) throw new Refusal(1009, "书单里已有这部作品");
    // Comes before the book is added: if the words are refused, the list does not grow. The new
    // book goes to the front and so becomes the first cover.
    put(list, book.id, body.recommendation);
    list.books.unshift(book);
  },
  "POST /api/v1/bookList/editBook": ({ body, user }) =>
    put(ownBookList(user, body.id), body.bookId, body.recommendation),
  "POST /api/v1/bookList/delBook": ({ body, user }) => {
    const list = ownBookList(user, body.id);
    list.books = list.books.filter(({ id }) => id !== body.bookId);
    // Words are kept by book id apart from the books; left behind, they would still be given out
    // by bookListAndBookInfo.
    list.words.delete(body.bookId);
  },
} satisfies Feature;
