/*
 * Makes up a reader's message centre: notices, book updates, replies and likes, filled with real
 * comments, roles, lists and posts from the library. TYPES pairs a type number with the function
 * that makes its list, and messages runs those functions for a user and adds id, time and sender.
 * A request for a list goes through messagesOf, which may put a fresh message in front, and then
 * notes in seenAt when that type was first opened. newsOf reads the note to decide whether a count
 * is still shown.
 */
import { type Feature, loggedIn, paged } from "../feature.ts";
import { bookLists } from "../library/book_lists.ts";
import { choose } from "../library/lists.ts";
import { personCard, readers } from "../library/people.ts";
import { commentsOf, type Post, posts } from "../library/posts.ts";
import { roles } from "../library/roles.ts";
import { type Comment, timeText } from "../library/talk.ts";
import { perUser, type User } from "../users.ts";
import { placeOf } from "./book_comments.ts";
import { commentsOf as commentsOfList } from "./book_lists.ts";
import { talkOf } from "./roles.ts";

const HOUR = 3_600_000;
const MINE = "第二遍看才发现，他每次说谎都会先摸一下袖口。\n\n越想越好哭。";
const ANSWER = "我也是！翻回去看第三章，眼泪根本止不住。";
/**
 * URLSearchParams escapes the Chinese title and note so that they can stand in the query of the
 * picture's path.
 */
const BANNER = `/pictures/banner/lanterns/686x240?${new URLSearchParams({ title: "周末读书会", note: "一起读完一本好书" })}`;
const rich = (context: string) => JSON.stringify([{ type: 1, context, extend: {} }]);

/** A comment with an answer, if there is any. */
const spokenOf = (comments: readonly Comment[]) => comments.find(({ replies }) => replies.length) ?? comments[0];
/**
 * With no comments at all, commentId is undefined and replyId is "0"; a comment without replies
 * also gives "0".
 */
const own = (comments: readonly Comment[]) => {
  const comment = spokenOf(comments);
  return { commentId: comment?.id, replyId: comment?.replies[0]?.id ?? "0", replyComentContent: MINE };
};

/**
 * Takes the book at position i among those of the 40 chosen that have comments at the wanted
 * place, the book itself or one chapter. The position counts after the filter, so calls for the
 * same chapter need different i to name different books. With i or fewer such books, taking id and
 * name from undefined throws.
 */
function ofBook(i: number, chapter?: number) {
  const chapterId = chapter === undefined ? undefined : String(chapter);
  const discussed = choose("messages", 40).filter(({ id }) => placeOf({ bookId: id, chapterId }).comments.length);
  const { id, name } = discussed[i]!;
  return {
    ...own(placeOf({ bookId: id, chapterId }).comments),
    replyBookId: id,
    replyBookName: name,
    replyChapterId: chapterId,
    replyChapterName: chapter === undefined ? undefined : `第${chapter}章 灯火阑珊处有人等你回家`,
  };
}

function ofRole(i: number) {
  const role = roles[i]!;
  return {
    ...own(talkOf(role)),
    replyRoleId: String(role.id),
    replyRoleName: role.name,
    replyBookId: role.bookId,
    replyBookName: role.bookName,
  };
}

function ofList() {
  const list = bookLists.find((list) => commentsOfList(list).length)!;
  return { ...own(commentsOfList(list)), booklistId: list.id, booklistName: list.name };
}

/** Of a few posts alone: to make up what is said of all of them would take most of the service's start. */
const answered = posts.slice(0, 30).filter((post) => commentsOf(post).some(({ replies }) => replies.length));

/**
 * Expects a post from answered, because it takes a comment with a reply for granted. At level 0
 * the parent id is "0"; at other levels it is the id of the found comment, the same as the top
 * reply.
 */
function ofPost(post: Post, level = 0) {
  const comment = commentsOf(post).find(({ replies }) => replies.length)!;
  return {
    communityPostId: post.id,
    communityPostTitle: post.title,
    communityPostContent: post.content,
    communityPostImgUrl: post.images[0],
    communityTopReplyId: comment.id,
    communityParentReplyId: level ? comment.id : "0",
    communityParentReplyContent: rich(MINE),
    communityReplyId: comment.replies[0]!.id,
    communityReplyContent: rich(`${ANSWER}[emoji=1f62d]`),
    communityReplyLevel: level,
  };
}

/** One of each kind, by type and sub-type. */
const likes = () => [
  { submtype: 24, ...ofBook(0) },
  { submtype: 25, ...ofBook(1), replyReplyerName: "白茶清欢" },
  { submtype: 22, ...ofBook(2, 1) },
  { submtype: 23, ...ofBook(3, 2) },
  { submtype: 20, ...ofRole(0) },
  { submtype: 21, ...ofRole(1) },
  { submtype: 26, ...ofPost(answered[0]!) },
  { submtype: 27, ...ofPost(answered[1]!, 2), replyReplyerName: '"柿子饼"' },
  { submtype: 26, communityPostId: "0" },
];
const replies = () =>
  [
    { submtype: 8, ...ofBook(4) },
    { submtype: 18, ...ofBook(5, 1) },
    { submtype: 16, ...ofRole(2) },
    { submtype: 17, ...ofList() },
    { submtype: 19, ...ofPost(answered[2]!, 1), communityReplyImgUrl: "/pictures/photo/moon-m1_1080x1440.jpg" },
    { submtype: 19, ...ofPost(answered[3]!, 2) },
    { submtype: 19, ...ofPost(answered[4]!, 1), communityReplyId: "0" },
  ].map((message) => ({ ...message, replyContent: ANSWER }));
/**
 * The last entry has a special part: readers outside hasMany get nothing else from a list. Here it
 * brings its own mtype 2, which replaces the 1 from TYPES.
 */
const notices = () => [
  {
    submtype: 26,
    title: "周末读书会",
    imgUrl: BANNER,
    urllink: "/booklistSquare",
  },
  { submtype: 4, title: "你收藏的作品已完结", content: "快去看看大结局吧。", bookId: choose("messages", 1)[0]!.id },
  { submtype: 7, title: "获得新勋章", content: "恭喜你获得勋章“嗜书如命”。" },
  { submtype: 9, title: "书架提醒", content: "书架上有 3 部作品一周没有打开了。" },
  { submtype: 19, title: "会员到期提醒", content: "你的会员还有 3 天到期，续费可享优惠。" },
  { submtype: 26, title: "先读后付账单", content: "本月账单已生成，请按时还款。" },
  { submtype: 1, title: "社区公约更新", content: "请友善发言，不剧透，不引战。\n感谢每一位认真写评论的书友。" },
  { mtype: 2, submtype: 5, title: "榜单上新", content: "本周人气榜已更新。", urllink: "/rank" },
];
/**
 * The chapter number is the word count in steps of 3000, rounded up: 7500 words give chapter 3.
 */
const updates = () =>
  choose("updated", 45).map(({ id, name, words }) => ({
    submtype: 6,
    title: `《${name}》更新了`,
    content: `第${Math.ceil(words / 3000)}章已发布，点击阅读。`,
    bookId: id,
  }));

/**
 * newsCount is a fixed figure and not the length of what make returns: type 3 reports 120 while
 * updates asks for 45 books.
 */
const TYPES: Record<number, { make: () => object[]; newsCount: number }> = {
  1: { make: notices, newsCount: 2 },
  3: { make: updates, newsCount: 120 },
  4: { make: replies, newsCount: 5 },
  5: { make: likes, newsCount: 12 },
};

interface Message {
  messageId: number;
  mtype: number;
  at: number;
}

/**
 * One counter for all users, raised for made-up lists and fresh messages alike, so that no id is
 * given twice while the process runs.
 */
let lastId = 0;
const hasMany = ({ id }: User) => ["10001", "10002", "10003"].includes(id);
/**
 * Message i of a type is dated i * i + 0.1 hours back: 6 minutes, then 1.1 hours, then 4.1 hours,
 * so a list starts out newest first. The fields of message are spread last and win over those set
 * before them.
 */
const messages = perUser((user) =>
  Object.entries(TYPES).flatMap(([type, { make }]) =>
    (hasMany(user) ? make() : make().slice(-1)).map((message, i): Message => {
      const sender = personCard(readers[(i * 7) % readers.length]!);
      return {
        messageId: ++lastId,
        mtype: Number(type),
        at: Date.now() - (i * i + 0.1) * HOUR,
        ...{ replyUser: { userId: Number(sender.userId), nickName: sender.nickName, headImg: sender.avatar } },
        ...message,
      };
    }),
  ),
);
/** When a reader has first seen the list of each type. */
const seenAt = perUser(() => new Map<string, number>());
/** A page asks for its list and for the counts at once: what the list shows is still new in that moment. */
const MOMENT = 500;

function newsOf(user: User) {
  // A type that was never opened yields Infinity, so the difference is -Infinity and the type
  // counts as unseen.
  const isSeen = (type: string) => Date.now() - (seenAt(user).get(type) ?? Infinity) > MOMENT;
  const count = (type: string) => (hasMany(user) ? TYPES[Number(type)]!.newsCount : 1);
  return Object.keys(TYPES).map((type) => ({ typeId: Number(type), newsCount: isSeen(type) ? 0 : count(type) }));
}
export const hasNewMessages = (user: User) => newsOf(user).some(({ newsCount }) => newsCount > 0);

/** When the next message comes: readers get more while they look. */
const next = perUser(() => ({ at: Date.now() + 20_000 }));

/** What a reader looks at. */
function messagesOf(user: User, type: number) {
  const all = messages(loggedIn(user));
  const isOfType = ({ mtype }: Message) => mtype === type || (type === 1 && mtype === 2);
  const known = all.filter(isOfType);
  if (Date.now() < next(user).at) return known;
  // The clock is kept per user, not per type: the fresh message goes to whichever list is asked
  // for first once the 20 seconds are over.
  next(user).at = Date.now() + 20_000;
  // Copies an old message under a new id and time. The pick moves as the list grows: 7 messages
  // give at(-1), 8 give at(-2), 9 give at(-3), and 14 give at(-1) again. Lists shorter than seven
  // repeat their last one.
  const latest = { ...known.at(-1 - (known.length % Math.min(known.length, 7)))!, messageId: ++lastId, at: Date.now() };
  // Keeps the message for later requests. known was filtered before this, so the return has to put
  // latest in front by itself.
  all.unshift(latest);
  return [latest, ...known];
}

/** What readers are told: by others, by the app, and of books. */
export default {
  "GET /api/v1/message/getMessageTypeList": ({ user }) => ({ list: newsOf(loggedIn(user)) }),
  "GET /api/v1/message/getMessageList": ({ query, user }) => {
    const type = Number(query.type);
    const page = paged(messagesOf(user, type), query);
    // Only the first opening is noted. Setting the time on each request would bring the count back
    // for another 500 ms every time.
    if (!seenAt(user).has(String(type))) seenAt(user).set(String(type), Date.now());
    return { ...page, type, items: page.items.map((message) => ({ ...message, time: timeText(message.at) })) };
  },
} satisfies Feature;
