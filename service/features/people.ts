/*
 * Builds the pages of readers: profile, shelf, medals, book lists, comments and posts. Much of it
 * is drawn from dice seeded with the person's id, so it stays the same between requests without
 * being stored, while comments, posts and lists are looked up in the shared library. The homePage
 * routes start with personIn, which gives the asking user some past comments and then finds the
 * person. saidBy collects comments by kind, and saidCard turns each into what the page shows.
 */
import { Dice } from "../dice.ts";
import { type Call, type Feature, loggedIn, paged } from "../feature.ts";
import { bookLists } from "../library/book_lists.ts";
import { type Book, books } from "../library/books.ts";
import { pendants } from "../library/decorations.ts";
import { card } from "../library/lists.ts";
import { type Person, personById, personCard, personOf } from "../library/people.ts";
import { posts } from "../library/posts.ts";
import { remark, richText } from "../library/remarks.ts";
import { roles } from "../library/roles.ts";
import { addComment, type Comment, commentCard, commentsBy } from "../library/talk.ts";
import { perUser, type User } from "../users.ts";
import { cardOf, paragraphPlace, placeOf } from "./book_comments.ts";
import { collected, commentsOf, listCard } from "./book_lists.ts";
import { isFollowed } from "./follows.ts";
import { postPage } from "./posts.ts";

/**
 * Entries are parted by | or a line break, and their fields by a space, so no field may contain a
 * space. An entry with two fields, such as 诗, has an undefined tip.
 */
export const MEDALS =
  `书 嗜书如命 读完一百本书|夜 夜读人 连续七天在零点以后读书|评 金句频出 写过十条被置顶的书评|签 风雨无阻 连续签到三百天
花 撒花使者 给作者送过一百朵花|友 高朋满座 有五十位读者关注|单 安利达人 书单被收藏一千次|豆 豆子大户 累计投出五千颗红豆|月 月票大佬 一个月里投完所有月票
早 早起的鸟 清晨六点前打开过一本书|长 马拉松 一口气读完三十万字|诗 诗意人生|探 名侦探 在第十章以前猜中凶手|甜 嗜甜如命 书架上全是甜文|剑 江湖儿女 读过二十本武侠`
    .split(/[|\n]/)
    .map((line) => line.split(" "));
const LOOKS = ["fan1", "fan2", "fan3", "fan4", "member", "year"];

/** As many of something as a reader has: often none. */
function countOf(name: string, { id }: Person, most: number) {
  // The name is part of the seed, so that fans, books and medals of one person differ, while the
  // same question gets the same answer each time. A roll below 0.2 gives 0.
  const dice = new Dice(`${name} of ${id}`);
  return dice.roll() < 0.2 ? 0 : dice.whole(1, most);
}

/**
 * The count may go up to 40, but slice stops at the end of MEDALS. Levels go round from 1 to 5 and
 * pictures through the six LOOKS, so the sixth medal has level 1 again.
 */
export const medalsOf = (person: Person) =>
  MEDALS.slice(0, countOf("all medals", person, 40)).map(([character, badgeName, tip], i) => ({
    curLv: 1 + (i % 5),
    coverUrl: `/pictures/medal/${character}/${LOOKS[i % LOOKS.length]}`,
    badgeLogo: `medal${i}`,
    badgeName,
    isValid: 1,
    tip,
  }));

const readBooks = (person: Person) => new Dice(`read by ${person.id}`).some(books, countOf("books", person, 90));
/**
 * Blocked lists are missing from the page and from its total alike.
 */
const listsOf = ({ id }: Person) => bookLists.filter(({ ownerId, isBlocked }) => ownerId === id && !isBlocked);

/**
 * The numbers by which a request chooses a kind of comment; saidBy compares them with the type
 * from the query.
 */
const BOOK = 1;
const CHAPTER = 2;
const ROLE = 3;
const BOOK_LIST = 4;
/** What a single comment on a paragraph says that it is. */
const OF_PARAGRAPH = 6;

/** The reader of the development host has said a few things before. */
const beginnings = perUser((user) => {
  if (user.isGuest || user.id === "10002") return;
  const dice = new Dice(`said by ${user.id}`);
  // Says something at a place and then moves its time back by some minutes, up to 90 days, so that
  // it does not look written just now.
  const say = (place: string) => {
    const comment = addComment(user, place, { content: richText(remark(dice, 4)) });
    comment.time -= dice.whole(1, 90 * 1440) * 60_000;
  };
  for (const { id: bookId } of dice.some(books, 24)) say(placeOf({ bookId }).place);
  for (const { id: bookId } of dice.some(books, 6)) {
    say(placeOf({ bookId, chapterId: "1" }).place);
    say(paragraphPlace({ bookId, chapterId: "2", paragraphId: "3" }));
  }
  for (const list of dice.some(bookLists, 3)) {
    commentsOf(list);
    say(`booklist ${list.id}`);
  }
  for (const { id } of roles.slice(-2)) say(`role ${id}`); // of whom nobody else speaks
});

/** What somebody has said, by the kinds that a reader can choose. -1: everything. */
function saidBy(person: Person, type: number): Comment[] {
  // placeOf is called for its effect alone and has to come before commentsBy looks for the
  // person's words. The dice are seeded by the person, so each call visits the same books.
  for (const { id: bookId } of new Dice(`heard from ${person.id}`).some(books, 8)) {
    placeOf({ bookId });
    placeOf({ bookId, chapterId: "1" });
  }
  const ofBooks = commentsBy(person.id, "book");
  // A place of two words, such as "book 12", is the book itself; "book 12 1" names a chapter and
  // "book 12 2 3" a paragraph, and both count as CHAPTER.
  const isReview = ({ place }: Comment) => place.split(" ").length === 2;
  if (type === BOOK) return ofBooks.filter(isReview);
  if (type === CHAPTER) return ofBooks.filter((comment) => !isReview(comment));
  if (type === ROLE) return commentsBy(person.id, "role");
  if (type === BOOK_LIST) return commentsBy(person.id, "booklist");
  // Any other number, -1 among them, joins the four kinds and sorts them newest first. The inner
  // calls use known kinds, so this goes one level deep.
  return [BOOK, CHAPTER, ROLE, BOOK_LIST].flatMap((type) => saidBy(person, type)).sort((a, b) => b.time - a.time);
}

function saidCard(user: User, comment: Comment) {
  const [kind, id = ""] = comment.place.split(" ");
  if (kind === "book") {
    const card = cardOf(user, comment, 0);
    // A paragraph's comment gets its own type in place of the card's. userInfo is blanked because
    // the answer carries the person once, beside the list.
    return { ...card, type: card.paragraphId ? OF_PARAGRAPH : card.type, userInfo: undefined };
  }
  // The id cut out of the place is text, so role.id is turned into text before comparing.
  const role = roles.find((role) => String(role.id) === id);
  const about =
    kind === "role"
      ? { type: 3, roleId: id, roleName: role?.name, bookId: role?.bookId, bookName: role?.bookName }
      : { type: 4, bookListId: id, bookListName: bookLists.find((list) => list.id === id)?.name };
  // about is spread after the card, so its type is the one that stays.
  return { ...commentCard(user, comment, 0), ...about, userInfo: undefined };
}

/** Whose page it is; the reader's own is asked for without an id. */
function personIn({ query, user }: Call) {
  // Runs for the asking user, whosever page is wanted, and before anything is counted, so that
  // counts and lists include the made-up past.
  beginnings(user);
  return query.self === "1" ? personOf(loggedIn(user)) : personById(query.userId ?? "");
}

const bookPage = (list: readonly Book[], { query }: Call) => {
  const page = paged(list, query);
  return { ...page, items: page.items.map(card) };
};

/** The pages of readers: what they have read, written, collected and won. */
export default {
  "GET /api/v1/homePage/baseInfo": (call) => {
    const { user } = call;
    const person = personIn(call);
    const { userId, avatar, nickName, pendantUrl, isAuthor, authorId, expLevel } = personCard(person);
    const read = readBooks(person);
    const lists = listsOf(person);
    // Totals and excerpts come from the same arrays: the shelf shows four of read.length books and
    // the lists three of lists.length. A user without an id is not taken for the owner of any
    // page.
    return {
      userInfo: {
        userId,
        avatar,
        nickName,
        isAuthor,
        authorId,
        expLevel,
        avatarPendantImg: pendantUrl,
        avatarPendantId: pendants.find(({ imgUrl }) => imgUrl === pendantUrl)?.id,
        changeNameColor: person.membership ? 1 : 0,
        isOwn: user.id && userId === user.id ? 1 : 0,
        isRelated: isFollowed(user, person) ? 1 : 0,
        relateUserNum: String(countOf("followed", person, 300)),
        fansNum: authorId ? "12.6万" : String(countOf("fans", person, 900)),
        readTimeStr: String(countOf("days", person, 2400)),
        badgeInfo: { total: medalsOf(person).length, items: medalsOf(person).map(({ badgeLogo }) => badgeLogo) },
      },
      bookShelfInfo: {
        total: read.length,
        items: read.slice(0, 4).map(({ id, name, author, authorId }) => ({
          bookId: id,
          bookName: name,
          authorName: author,
          authorId: String(authorId),
        })),
      },
      bookListInfo: { total: lists.length, items: lists.slice(0, 3).map((list) => listCard(user, list)) },
    };
  },
  "GET /api/v1/homePage/commentCountInfo": (call) => {
    const person = personIn(call);
    // Counts with the same saidBy that fills the list, so the figures match it, and -1 is the sum
    // of the other four. Anonymous posts are left out of the post count.
    return {
      commentBannerInfoList: [-1, BOOK, CHAPTER, ROLE, BOOK_LIST].map((type) => ({
        type,
        countStr: String(saidBy(person, type).length),
      })),
      communityPostNum: posts.filter(({ writer, isAnonymous }) => writer.id === person.id && !isAnonymous).length,
    };
  },
  "GET /api/v1/homePage/commentInfo": (call) => {
    const person = personIn(call);
    const page = paged(saidBy(person, Number(call.query.type)), call.query);
    const items = page.items.map((comment) => saidCard(call.user, comment));
    return { userInfo: personCard(person), commentInfo: { ...page, items } };
  },
  "GET /api/v1/homePage/communityPostList": (call) => {
    // Anonymous posts are listed only when the request has self set to "1"; asking for the same
    // page by id leaves them out.
    const { id } = personIn(call);
    return postPage(
      call,
      posts.filter(({ writer, isAnonymous }) => writer.id === id && (!isAnonymous || call.query.self === "1")),
    );
  },
  /** `type` 1: made by the reader, 2: collected. */
  "GET /api/v1/homePage/bookListInfo": (call) => {
    const { query, user } = call;
    const person = personIn(call);
    const others = new Dice(`collected by ${person.id}`).some(bookLists, countOf("collected", person, 45));
    // Compares ids rather than the self flag, so readers see what they really collected even when
    // they open their page by id. For anybody else the drawn lists stand in.
    const own = person.id === user.id ? [...collected(user)] : others;
    // Everything but "2" shows the lists that the person made.
    const page = paged(query.type === "2" ? own : listsOf(person), query);
    return { ...page, type: Number(query.type), items: page.items.map((list) => listCard(user, list)) };
  },
  "GET /api/v1/homePage/bookShelfInfo": (call) => bookPage(readBooks(personIn(call)), call),
  "GET /api/v1/homePage/badgeInfo": (call) => paged(medalsOf(personIn(call)), call.query),
  /** Whoever uses the app, as they see themselves. */
  "GET /api/v1/user/update": ({ user }) => {
    const { userId, nickName, avatar } = personCard(personOf(loggedIn(user)));
    return { userId, nickName, headImage: avatar };
  },
} satisfies Feature;
