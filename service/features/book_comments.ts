/*
 * Answers for everything said or felt about books, chapters and paragraphs. Its key is the place,
 * a text such as "book 10086 3 5" made from the ids of a request: it decides how big the crowd is,
 * finds the comments and marks a user's mood. Reading requests gather comments by place, sort
 * them, cut out a page and only then build cards, which split the place back into ids. Writing
 * requests go to the comment library, or to the moods and paragraph texts kept in memory here.
 */
import { Dice } from "../dice.ts";
import { type Call, type Feature, loggedIn, paged } from "../feature.ts";
import { bookOf } from "../library/books.ts";
import { chapterOf } from "../library/chapters.ts";
import { authorOf, personCard, personOf, readers } from "../library/people.ts";
import { roles } from "../library/roles.ts";
import {
  addComment,
  addReply,
  byLikes,
  type Comment,
  commentById,
  commentCard,
  commentsAt,
  like,
  nameComment,
  remove,
  replyCard,
} from "../library/talk.ts";
import { perUser, type User, userOf } from "../users.ts";

type Query = Call["query"];

const BOOK = 1;
const CHAPTER = 5;
const AUTHORS_WORDS = 6;

/** Now and then nobody has said anything, or one has, or two thousand have. */
function crowdOf(place: string, most: number): number {
  const [kindOfPlace, bookId, chapterId] = place.split(" ");
  // Chapters and paragraphs ask for their book first. The inner call has no chapter, so it goes
  // only one level deep. A silent chapter does not silence its paragraphs, since only the book is
  // asked.
  if (chapterId && !crowdOf(`${kindOfPlace} ${bookId}`, most)) return 0; // a book that nobody speaks of
  const dice = new Dice(`crowd ${place}`);
  const kind = dice.roll();
  // A roll of 0.05 gives nobody, 0.1 one comment, 0.5 something from 3 to `most`, and 0.95 two
  // thousand, enough to try long lists.
  return kind < 0.08 ? 0 : kind < 0.16 ? 1 : kind > 0.92 ? 2000 : dice.whole(3, most);
}

export function placeOf({ bookId = "", chapterId, paragraphId }: Query) {
  // Ids that are absent, empty or "0" drop out: book 10086, chapter 3 and paragraph "0" give "book
  // 10086 3", the chapter as a whole.
  const place = ["book", bookId, chapterId, paragraphId].filter((part) => part && part !== "0").join(" ");
  const host = authorOf(bookOf(bookId).author);
  const count = crowdOf(place, paragraphId ? 30 : 120);
  return { place, comments: commentsAt(place, { count, host }) };
}

/**
 * The book's fields that answers repeat beside a comment. Words are rounded to ten thousands:
 * 123456 becomes "12万字".
 */
const aboutBook = (bookId: string) => {
  const { name, author, finished, words } = bookOf(bookId);
  return {
    bookId,
    bookName: name,
    authorName: author,
    bookStatusStr: finished ? "完结" : "连载",
    wordsCountStr: `${Math.round(words / 10_000)}万字`,
    canJump: 1,
  };
};

/** Where it was written, in the fields of an answer. */
export function cardOf(user: User, comment: Comment, shownReplies?: number) {
  // Undoes what `placeOf` joined. The first word is skipped, so places that begin with "gifts" or
  // "words" can be read too.
  const [, bookId = "", chapterId, paragraphId] = comment.place.split(" ");
  // The whole list of the place is needed for the floor number, which counts from the end: of five
  // comments the first in the list is on floor 5 and the last on floor 1.
  const floor = commentsAt(comment.place);
  return {
    ...commentCard(user, comment, shownReplies),
    ...aboutBook(bookId),
    level: floor.length - floor.indexOf(comment),
    type: chapterId ? CHAPTER : BOOK,
    chapterId,
    chapterName: chapterId && `第${chapterId}章`,
    paragraphId,
    paragraphContent: paragraphId && (paragraphs.get(comment.place) ?? paragraphOf({ bookId, chapterId, paragraphId })),
    authorLikeStr: comment.likes > 150 ? "作者赞过" : undefined,
  };
}

/** What a paragraph says, once somebody has written of it. */
const paragraphs = new Map<string, string>();

/** What a paragraph says in the first chapters. Readers number all lines from 1, also the marks between scenes. */
export function paragraphOf({ bookId = "", chapterId, paragraphId }: Query) {
  const lines = chapterOf(bookOf(bookId), Number(chapterId)).text.split("\n");
  // Numbers past the end wrap around: with 40 lines, paragraph 43 reads the third line. Number 0
  // gives index -1, finds nothing and falls back to the first line, as do empty lines and scene
  // marks.
  const line = lines[(Number(paragraphId) - 1) % lines.length];
  return line && line !== "＊" ? line : lines[0]!;
}

/** The place of a paragraph of which somebody writes. */
export function paragraphPlace(paragraph: Query, content = paragraphOf(paragraph)) {
  const { place } = placeOf(paragraph);
  // Shared by all users, and a later writer replaces the text. The entry is also how `chapterTalk`
  // learns that this paragraph has comments.
  paragraphs.set(place, content);
  return place;
}

/** Everything of a chapter: what was said of it as a whole, and of its paragraphs. */
function chapterTalk({ bookId, chapterId }: Query) {
  const whole = placeOf({ bookId, chapterId }).comments;
  // The first three paragraphs are asked for even if nobody wrote there. `placeOf` hands their
  // count and host to `commentsAt`, which is called below with the place alone.
  const first = ["1", "2", "3"].map((paragraphId) => placeOf({ bookId, chapterId, paragraphId }).place);
  // The space at the end matters: without it, chapter 1 would also catch the paragraphs of chapter
  // 12.
  const later = [...paragraphs.keys()].filter((place) => place.startsWith(`book ${bookId} ${chapterId} `));
  // The set keeps a paragraph from counting twice when somebody has written at one of the first
  // three.
  const ofParagraphs = [...new Set([...first, ...later])].flatMap((place) => commentsAt(place));
  // Newest first, sorted in a fresh array so that the lists of the places keep their order.
  return { whole, ofParagraphs, all: [...whole, ...ofParagraphs].sort((a, b) => b.time - a.time) };
}

/**
 * Pages first and builds cards afterwards, because each card searches the whole list of its place.
 */
const list = (comments: readonly Comment[], call: Call, shownReplies?: number) => {
  const page = paged(comments, call.query);
  return { ...page, items: page.items.map((comment) => cardOf(call.user, comment, shownReplies)) };
};

/**
 * Some answers carry `isLast` as true or false, where `paged` gives 1 or 0.
 */
const withFlag = (page: ReturnType<typeof paged>) => ({ ...page, isLast: page.isLast === 1 });

/**
 * One comment with a page of its replies. The card itself shows none of them, as they follow in
 * `items`. `more` is spread last so that it can replace fields of the card, such as `type`. Levels
 * count through all replies, not the page: with pages of 20, the second page begins at 21.
 */
function detail({ query, user }: Call, comment: Comment, more: object = {}) {
  const page = paged(comment.replies, query);
  return {
    ...withFlag(page),
    comment: { ...cardOf(user, comment, 0), ...more },
    items: page.items.map((reply) => ({
      ...replyCard(user, comment.id, reply),
      level: comment.replies.indexOf(reply) + 1,
    })),
  };
}

/**
 * The author's words are kept as the single comment of a place of their own. The writer is set on
 * that stored comment itself, so a later look-up by id finds the author there too.
 */
function authorsWords({ bookId = "", chapterId = "" }: Query) {
  const place = `words ${bookId} ${chapterId}`;
  const author = authorOf(bookOf(bookId).author);
  const [words] = commentsAt(place, { count: 1, host: author });
  return Object.assign(words!, { writer: author });
}

// The module's console leads to these two.
nameComment("475307785135915008", placeOf({ bookId: "8576380900512603" }).comments[0]!);
nameComment("268011537166303232", authorsWords({ bookId: "10935209300948603", chapterId: "29354032104461789" }));

/** What a user feels at paragraphs: "book 10086 3 5" and the mood. */
export const moods = perUser(() => new Map<string, number>());
/**
 * The range begins below zero so that some moods have nobody: a roll of -7 is raised to 0 by
 * `moodUsers`.
 */
const moodCount = (place: string, mood: number) => new Dice(`mood ${place} ${mood}`).whole(-20, 90);

/**
 * Takes every seventh reader, starting at the mood's number, and wraps around; a crowd larger than
 * the list repeats readers. The user comes first if the mood is theirs, so the length counts them
 * too. The comparison is strict, so moods must be numbers here.
 */
function moodUsers(place: string, mood: number, user: User) {
  const count = Math.max(0, moodCount(place, mood));
  const others = Array.from({ length: count }, (_, i) => readers[(i * 7 + mood) % readers.length]!);
  return moods(user).get(place) === mood ? [personOf(user), ...others] : others;
}

const MOODS = [1, 2, 3, 4, 5, 6];
/** Comments and answers. */
const wordsOf = (comments: readonly Comment[]) => comments.reduce((sum, { replies }) => sum + 1 + replies.length, 0);

/** How many have said or felt something at each of the first paragraphs of a chapter, as an app's reader shows it. */
function summaries({ bookId, chapterId, paragraphs, reader }: Query) {
  // Without a number of paragraphs the length is NaN, and the answer is an empty list.
  return Array.from({ length: Number(paragraphs) }, (_, i) => {
    const { place, comments } = placeOf({ bookId, chapterId, paragraphId: String(i + 1) });
    // The reader comes from the query and not from the call's user, so that their own mood is
    // counted. A paragraph with 4 comments, 3 replies and 15 moods gives 22.
    const felt = MOODS.map((mood) => moodUsers(place, mood, userOf(reader)).length);
    return felt.reduce((sum, count) => sum + count, wordsOf(comments));
  });
}

export default {
  "GET /api/v3/comment/getCommentList": (call) => {
    // Passes on the book alone, so a chapter in the query does not narrow the list.
    const { comments } = placeOf({ bookId: call.query.bookId });
    const gifts = readers.slice(0, 6).map((reader) => ({ ...personCard(reader), comment: "送出了一束花" }));
    const sorted = call.query.type === "2" ? byLikes(comments) : comments;
    return { ...withFlag(list(sorted, call)), giftSquare: comments.length ? gifts : [] };
  },
  "GET /api/v3/comment/getCommentDetail": (call) => detail(call, commentById(call.query.commentId!)),
  "GET /api/v3/comment/getBookChapterCommentList": (call) => {
    const { bookId } = call.query;
    // Gathers three chapters only. Unless likes decide, the order is newest first within each
    // chapter, not across them.
    const comments = [1, 2, 3].flatMap((chapterId) => chapterTalk({ bookId, chapterId: String(chapterId) }).all);
    return list(call.query.sortOrder === "2" ? byLikes(comments) : comments, call);
  },
  "GET /api/v3/comment/getChapterCommentList": (call) => {
    const { type, sortOrder, currentId } = call.query;
    const { all, whole, ofParagraphs } = chapterTalk(call.query);
    // Type 1 is the chapter as a whole, 2 its paragraphs, and anything else both together.
    const wanted = type === "1" ? whole : type === "2" ? ofParagraphs : all;
    // Here "1" asks for the most liked first, while the list for a book's chapters uses "2" for
    // that.
    const sorted = sortOrder === "1" ? byLikes(wanted) : wanted;
    // The comment that the app points at moves to the front, so it is on the first page whatever
    // its age. If the id matches nothing, the order stays as it was.
    const first = sorted.filter(({ id }) => id === currentId);
    const page = list([...first, ...sorted.filter(({ id }) => id !== currentId)], call);
    const items = page.items.map((item) => ({ ...item, isHighlight: item.id === currentId }));
    return { ...page, isAuthor: 0, items };
  },
  "GET /api/v3/comment/getParagraphCommentList": (call) => {
    const { comments } = placeOf(call.query);
    // At most two comments with more than 100 likes. They are not taken out of the ordinary list,
    // so they appear in both.
    const hot = byLikes(comments)
      .filter(({ likes }) => likes > 100)
      .slice(0, 2);
    const hotCommentList = hot.map((comment) => ({ ...cardOf(call.user, comment), isHotComment: 1 }));
    return { ...list(comments, call), isAuthor: 0, hotCommentList };
  },
  "GET /api/v3/comment/getParagraphReplyList": ({ query, user }) => {
    const comment = commentById(query.commentId!);
    const page = paged(comment.replies, query);
    return { ...page, items: page.items.map((reply) => replyCard(user, comment.id, reply)) };
  },
  "GET /api/v1/chapter/getAuthorComment": ({ query, user }) => {
    const isSilent = Number(query.chapterId) % 2 === 0; // the author speaks at every other chapter
    const words = isSilent ? undefined : authorsWords(query);
    return (
      words && {
        ...commentCard(user, words, 0),
        ...aboutBook(query.bookId!),
        type: AUTHORS_WORDS,
        chapterId: query.chapterId,
      }
    );
  },
  "GET /api/v3/comment/getAuthorCommentDetail": (call) =>
    detail(call, commentById(call.query.commentId!), { ...aboutBook(call.query.bookId!), type: AUTHORS_WORDS }),
  "GET /api/v1/comment/getGiftList": (call) => {
    // A place of its own beside the comments. Having no chapter part, it gets its own crowd, even
    // for a book that nobody speaks of.
    const place = `gifts ${call.query.bookId}`;
    return withFlag(list(commentsAt(place, { count: crowdOf(place, 60) }), call));
  },

  "GET /api/v1/comment/getEmotionList": ({ query, user }) => {
    const { place, comments } = placeOf(query);
    // Undefined if the user has chosen nothing, which matches none of the moods. One place holds
    // one mood at most.
    const own = moods(user).get(place);
    const emotionList = MOODS.map((mood) => ({
      emotionId: String(mood),
      emotionCnt: moodUsers(place, mood, user).length,
      isLike: own === mood ? 1 : 0,
    }));
    return { ...query, emotionList, commentCnt: wordsOf(comments) };
  },
  "GET /api/v1/comment/getParagraphSummaries": ({ query }) => summaries(query),
  "GET /api/v1/comment/getEmotionListById": ({ query, user }) => {
    const { place } = placeOf(query);
    // The query brings the mood as text, and `moodUsers` compares numbers.
    const page = paged(moodUsers(place, Number(query.emotionId), user), query);
    const items = page.items.map((person) => ({
      ...personCard(person),
      emotionId: query.emotionId,
      createTime: "昨天",
    }));
    return { ...page, items };
  },
  "POST /api/v1/comment/likeEmotion": ({ body, user }) => {
    const { place } = placeOf(body);
    // Status 1 sets the mood and replaces an earlier one; any other status takes it back. Guests
    // are refused before anything is stored.
    if (body.status === 1) moods(loggedIn(user)).set(place, body.emotionId);
    else moods(loggedIn(user)).delete(place);
  },

  "GET /api/v1/user/getUserInfo": ({ user }) => (user.isGuest ? null : personCard(personOf(user))),
  "GET /api/v1/role/getBookRoleInfo": ({ query }) => {
    const { id: ofBookId } = bookOf(query.bookId!);
    // Ranks follow the order of the roles in the library and are not sorted by heat. A heat of 0.5
    // is shown as "45.0" with the unit "万".
    const ofBook = roles.filter(({ bookId }) => bookId === ofBookId);
    return {
      roleList: ofBook.map(({ id, name, heat }, i) => ({
        roleId: String(id),
        roleName: name,
        bookRank: i + 1,
        bookRankStr: String(i + 1),
        popular: { unit: "万", count: (heat * 90).toFixed(1) },
      })),
      fansGroup: new Dice(`fans ${query.bookId}`).some(readers, 3).map(({ id, name }) => ({
        userId: id,
        userName: name,
        userAvatar: `/pictures/avatar/${name}`,
      })),
    };
  },

  "POST /api/v3/comment/addComment": ({ body, user }) =>
    void addComment(user, placeOf({ bookId: body.bookId }).place, body),
  "POST /api/v3/comment/reply": ({ body, user }) => void addReply(user, body.commentId, body),
  "POST /api/v3/comment/replyAuthorComment": ({ body, user }) =>
    void addReply(user, body.replyId || body.commentId, body),
  "POST /api/v3/comment/addChapterComment": ({ body, user }) => {
    // Only the text "0" means a new comment. Anything else is taken as the id of what is answered,
    // and no paragraph text is stored then.
    if (body.replyCommentId !== "0") return void addReply(user, body.replyCommentId, body);
    // Paragraph "0" means the chapter as a whole. For a real paragraph, the text that the app
    // sends is remembered; if it sends none, the line is read from the chapter.
    addComment(
      user,
      body.paragraphId === "0" ? placeOf(body).place : paragraphPlace(body, body.paragraphContent),
      body,
    );
  },
  "POST /api/v1/comment/likeComment": ({ body, user }) => like(user, body.commentId, body.status === 1),
  "POST /api/v1/comment/likeReply": ({ body, user }) => like(user, body.replyId, body.status === 1),
  "POST /api/v1/comment/likeChapterComment": ({ body, user }) => like(user, body.commentId, body.status === 1),
  "POST /api/v1/homePage/likeComment": ({ body, user }) => like(user, body.commentId, body.status === 1),
  "POST /api/v1/chapter/interactAuthorComment": ({ body, user }) => like(user, body.commentId, body.interactType === 1),
  "POST /api/v1/chapter/interactAuthorCommentReply": ({ body, user }) =>
    like(user, body.replyId, body.interactType === 1),
  "POST /api/v1/comment/deleteComment": ({ body, user }) => remove(user, body.commentId),
  "POST /api/v1/comment/deleteReply": ({ body, user }) => remove(user, body.replyId),
  "POST /api/v1/comment/deleteChapterComment": ({ body, user }) => remove(user, body.commentId),
  "POST /api/v1/chapter/deleteAuthorCommentReply": ({ body, user }) => remove(user, body.replyId),
} satisfies Feature;
