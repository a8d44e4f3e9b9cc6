import { Dice } from "../dice.ts";
import { loggedIn, Refusal } from "../feature.ts";
import type { User } from "../users.ts";
import { backgrounds, favouriteBackground } from "./decorations.ts";
import { type Person, personCard, personOf, readers } from "./people.ts";
import { longText, remark, richText } from "./remarks.ts";

/** What was written below something: a comment, or an answer to one. */
interface Words {
  id: string;
  writer: Person;
  /** As the service keeps texts. */
  content: string;
  img?: string;
  /** The background that it was written with. */
  bgcId?: string;
  /** When, in milliseconds. */
  time: number;
  /** From readers who are not in the app. */
  likes: number;
  likedBy: Set<string>;
  isAnonymous?: boolean;
}

export interface Reply extends Words {
  to?: Pick<Person, "id" | "name" | "authorId">;
}

export interface Comment extends Words {
  /** What it is about, such as "book 10086" or "paragraph 10086 3 5". */
  place: string;
  replies: Reply[];
}

/** In the place of whoever writes without their name. */
export const ANONYMOUS = { userId: "", nickName: "匿名用户", avatar: "/pictures/avatar/匿名用户", isAuthor: 0 };

let lastId = 610_000_000_000_000_000n;
const newId = () => String((lastId += 3n));

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

function words(dice: Dice, writer: Person, age: number, longest?: number): Words {
  return {
    id: newId(),
    writer,
    content: richText(remark(dice, longest), dice),
    bgcId: favouriteBackground(writer.name),
    time: Math.round(Date.now() - age),
    likes: Math.round(300 * dice.roll() ** 6),
    likedBy: new Set(),
  };
}

interface Crowd {
  count: number;
  /** Who answers now and then, such as the author. */
  host?: Person;
}

/** Makes up what a crowd has said, always the same, the newest first. */
function madeUp(place: string, { count, host }: Crowd): Comment[] {
  const dice = new Dice(place);
  let age = 2 * MINUTE;
  const comments = Array.from({ length: count }, () => {
    age += dice.roll() ** 4 * 3 * DAY;
    const comment = { ...words(dice, dice.one(readers), age, dice.roll() < 0.1 ? 12 : 3), place };
    const replies: Reply[] = [];
    const answers = dice.roll() < 0.6 ? 0 : dice.roll() < 0.9 ? dice.whole(1, 4) : dice.whole(10, 40);
    for (let i = 0; i < answers; i++) {
      const writer = host && dice.roll() < 0.2 ? host : dice.one(readers);
      const to = dice.roll() < 0.4 ? replies.at(-1)?.writer : undefined;
      replies.push({ ...words(dice, writer, (age * (answers - i)) / (answers + 1), 1), to });
    }
    return { ...comment, replies };
  });
  if (count > 1000) {
    comments[1]!.content = richText("好");
    comments[2]!.content = richText(longText(5000));
  }
  return comments;
}

const places = new Map<string, Comment[]>();
const all = new Map<string, Comment>();
const replyPlaces = new Map<string, Comment>();

function remember(comment: Comment) {
  all.set(comment.id, comment);
  for (const reply of comment.replies) replyPlaces.set(reply.id, comment);
}

/** Everything that was said at a place, the newest first. Whoever asks first says how many have been there. */
export function commentsAt(place: string, crowd: Crowd = { count: 0 }) {
  const comments = places.get(place) ?? madeUp(place, crowd);
  if (!places.has(place)) comments.forEach(remember);
  places.set(place, comments);
  return comments;
}

/** What somebody has said so far at places of a kind, such as "book" or "role", the newest first. */
export const commentsBy = (id: string, kind: string) =>
  [...all.values()]
    .filter(({ writer, place, isAnonymous }) => writer.id === id && !isAnonymous && place.startsWith(`${kind} `))
    .sort((a, b) => b.time - a.time);

/** Lets links from elsewhere know a comment by an id of theirs. */
export const nameComment = (id: string, comment: Comment) => remember(Object.assign(comment, { id }));

export const hasComment = (id: string) => all.has(id);

export function commentById(id: string) {
  const comment = all.get(id);
  if (!comment) throw new Refusal(404, "评论不存在或已删除");
  return comment;
}

/** A comment or an answer, with the comment that it belongs to. */
export function wordsById(id: string): { comment: Comment; words: Words } {
  const comment = replyPlaces.get(id) ?? commentById(id);
  return { comment, words: comment.replies.find((reply) => reply.id === id) ?? comment };
}

interface NewWords {
  content: string;
  img?: string;
  bgcId?: string;
  isAnonymous?: boolean;
}

const written = (user: User, { content, img, bgcId, isAnonymous }: NewWords): Words => {
  if (!content && !img) throw new Refusal(1002, "请输入内容");
  if (content.includes("违禁词")) throw new Refusal(-23018, "内容含敏感词，审核中");
  return {
    id: newId(),
    writer: personOf(loggedIn(user)),
    content,
    img,
    bgcId,
    time: Date.now(),
    likes: 0,
    likedBy: new Set(),
    isAnonymous,
  };
};

export function addComment(user: User, place: string, text: NewWords) {
  const comment: Comment = { ...written(user, text), place, replies: [] };
  commentsAt(place).unshift(comment);
  remember(comment);
  return comment;
}

/** Answers a comment, or one of its answers. */
export function addReply(user: User, id: string, text: NewWords) {
  const { comment, words } = wordsById(id);
  const writer = words.isAnonymous ? { id: "", name: ANONYMOUS.nickName } : words.writer;
  const reply: Reply = { ...written(user, text), to: words === comment ? undefined : writer };
  comment.replies.push(reply);
  replyPlaces.set(reply.id, comment);
  return reply;
}

export function like(user: User, id: string, isLiked: boolean) {
  const { likedBy } = wordsById(id).words;
  if (isLiked) likedBy.add(loggedIn(user).id);
  else likedBy.delete(loggedIn(user).id);
}

/** `isHost`: who may also delete what others have written here. */
export function remove(user: User, id: string, isHost = false) {
  const { comment, words } = wordsById(id);
  if (words.writer.id !== loggedIn(user).id && !isHost) throw new Refusal(1003, "只能删除自己写的内容");
  if (words !== comment) comment.replies = comment.replies.filter((reply) => reply !== words);
  else commentsAt(comment.place).splice(commentsAt(comment.place).indexOf(comment), 1);
  all.delete(id);
  replyPlaces.delete(id);
}

export const byLikes = <T extends Words>(list: readonly T[]) =>
  [...list].sort((a, b) => b.likes + b.likedBy.size - a.likes - a.likedBy.size);

/** As the service writes times: 刚刚, 5分钟前, 3小时前, 昨天, 12-28. */
export function timeText(time: number) {
  const minutes = Math.floor((Date.now() - time) / MINUTE);
  if (minutes < 1) return "刚刚";
  if (minutes < 60) return `${minutes}分钟前`;
  if (minutes < 1440) return `${Math.floor(minutes / 60)}小时前`;
  if (minutes < 2880) return "昨天";
  const date = new Date(time);
  const day = [date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, "0")).join("-");
  return date.getFullYear() === new Date().getFullYear() ? day : `${date.getFullYear()}-${day}`;
}

const common = (user: User, words: Words) => ({
  content: words.content,
  img: words.img,
  createTime: timeText(words.time),
  createTimeOrigin: words.time,
  likeCount: words.likes + words.likedBy.size,
  isLike: words.likedBy.has(user.id) ? 1 : 0,
  isOwn: user.id && words.writer.id === user.id ? 1 : 0,
  bgcUrl: backgrounds.find(({ id }) => id === words.bgcId)?.imgUrl,
  userInfo: words.isAnonymous ? ANONYMOUS : { ...personCard(words.writer), bgcId: words.bgcId },
});

export const replyCard = (user: User, commentId: string, reply: Reply) => ({
  ...common(user, reply),
  replyId: reply.id,
  commentId,
  replyUserId: reply.to?.id,
  replyUserName: reply.to?.name,
  replyIsAuthor: reply.to?.authorId ? 1 : 0,
  replyAuthorId: reply.to?.authorId,
});

/** A comment with its first answers. Each kind of place adds what it is about. */
export const commentCard = (user: User, comment: Comment, shownReplies = 2) => ({
  ...common(user, comment),
  id: comment.id,
  replyCount: comment.replies.length,
  replyList: comment.replies.slice(0, shownReplies).map((reply) => replyCard(user, comment.id, reply)),
});
