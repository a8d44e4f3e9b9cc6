/*
 * Keeps the community's posts in one array in memory, newest first: 600 are made up when the
 * module loads, and what users write goes in front of them. Comments are not part of a post but
 * are fetched under a key built from its id. For an answer, postCard joins the post, its comments
 * and what the asking user has to do with it.
 */
import { Dice } from "../dice.ts";
import { loggedIn, Refusal } from "../feature.ts";
import { perUser, type User } from "../users.ts";
import { books } from "./books.ts";
import { authors, type Person, personCard, personOf, readers } from "./people.ts";
import { remark } from "./remarks.ts";
import { ANONYMOUS, byLikes, commentCard, commentsAt, timeText } from "./talk.ts";
import lines from "./topics.txt?raw";
import { type Video, videos } from "./videos.ts";

export interface Topic {
  id: string;
  name: string;
  description: string;
  /** Of the service's own; readers found the others. */
  isTag: boolean;
}

/** What posts are about: the first half are tags, the others topics. */
export const topics: Topic[] = lines
  .trim()
  .split("\n")
  .map((line, i, all) => {
    // Ids follow the order of the lines, and followedTopics names 5001 and 5009, so moving lines
    // changes what somebody new follows. With an odd number of lines the middle one is still a
    // tag.
    const [name = "", description = ""] = line.split("|");
    return { id: String(5001 + i), name, description, isTag: i < all.length / 2 };
  });

export interface Post {
  id: string;
  /**
   * Filled in for anonymous posts too, because removePost and isOwn compare its id; postCard hides
   * it.
   */
  writer: Person;
  title: string;
  /** As the service keeps texts. */
  content: string;
  images: string[];
  video?: Video;
  topicIds: string[];
  time: number;
  /**
   * Likes made up at the start. Those of users are in likedBy, and postCard shows the sum of both.
   */
  likes: number;
  likedBy: Set<string>;
  isAnonymous: boolean;
  isTop: boolean;
}

/**
 * The post's number replaces the %, so that two posts don't share a picture's name. The last is
 * five times as high as wide, which drawPhoto turns into five scenes.
 */
const PHOTOS = [
  "moon-%_1080x1440.jpg",
  "city-%_1600x900.jpg",
  "forest-%_1200x1200.jpg",
  "rain-%_900x1600.jpg",
  "blossom-%_1080x1920.png",
  "lanterns-%_1600x1200.jpg",
  "fields-%_1080x810.jpg",
  "mountains-%_1080x5400.jpg",
];
const TITLES = ["", "", "求推荐！", "今天读到的一句话", "有没有人和我一样", "书荒中，救救孩子", "谁懂啊，真的谁懂啊"];
const MINUTE = 60_000;

const textRun = (context: string) => ({ type: 1, context, extend: {} });

/**
 * All values come from one dice seeded with the number, so another roll in between would change
 * what follows it. Ages grow with the power 1.6 of the number, which keeps the array in order:
 * post 100 is a little over two days old. The eighth power keeps most likes low: a roll of 0.5
 * gives 78.
 */
function madeUp(i: number): Post {
  const dice = new Dice(`post ${i}`);
  const writer = dice.roll() < 0.15 ? dice.one(authors) : dice.one(readers);
  const book = dice.roll() < 0.3 ? dice.one(books) : undefined;
  const text = textRun(
    Array.from({ length: dice.whole(1, 4) }, () => remark(dice, dice.roll() < 0.2 ? 6 : 2)).join("\n"),
  );
  const runs = book ? [{ type: 4, context: book.name, extend: { cbid: book.id } }, text] : [text];
  // One roll decides on both pictures and video, so a made-up post never has the two together.
  const kind = dice.roll();
  return {
    id: String(900_001 + i),
    writer,
    title: dice.one(TITLES),
    content: JSON.stringify(runs),
    images:
      kind < 0.4
        ? dice.some(PHOTOS, dice.whole(1, 9)).map((name) => `/pictures/photo/${name.replace("%", `${i}`)}`)
        : [],
    video: kind > 0.88 ? dice.one(videos) : undefined,
    topicIds: dice.some(topics, dice.whole(0, 4)).map(({ id }) => id),
    time: Math.round(Date.now() - (i + dice.roll()) ** 1.6 * 2 * MINUTE),
    likes: Math.round(20_000 * dice.roll() ** 8),
    likedBy: new Set(),
    isAnonymous: dice.roll() < 0.08,
    isTop: i === 7,
  };
}

/** Everything in the community, the newest first. */
export const posts: Post[] = Array.from({ length: 600 }, (_, i) => madeUp(i));

export function postById(id: string) {
  const post = posts.find((post) => post.id === id);
  if (!post) throw new Refusal(-45001, "帖子不存在或已删除");
  return post;
}

export const placeOf = ({ id }: Post) => `post ${id}`;
/**
 * Has a dice of its own, seeded with the id, so asking again gives the same crowd. A roll of 0.5
 * in the fourth power makes 9 comments. The writer of an anonymous post is not passed on as host.
 */
const crowdOf = ({ id, writer, isAnonymous }: Post) => {
  const dice = new Dice(`crowd of ${id}`);
  const host = isAnonymous ? undefined : writer;
  return { count: dice.roll() < 0.3 ? 0 : Math.round(150 * dice.roll() ** 4), host };
};
export const commentsOf = (post: Post) => commentsAt(placeOf(post), crowdOf(post));

/** The topics and tags that a user follows. Somebody new follows two. */
export const followedTopics = perUser(({ isGuest }) => new Set(isGuest ? [] : ["5001", "5009"]));

/**
 * Lies above the made-up ids, which end at 900600, so new ones can't collide with them.
 */
let lastId = 950_000;

interface NewPost {
  title?: string;
  content?: string;
  imgList?: string[];
  videoId?: string;
  isAnonymous?: number;
  socialTagList?: string[];
}

/**
 * A title alone is not enough: text, a picture or a video is needed. The checks and loggedIn come
 * before the array is touched, so a refusal leaves nothing behind. An unknown videoId gets the
 * first video.
 */
export function addPost(
  user: User,
  { title = "", content = "", imgList, videoId, isAnonymous, socialTagList }: NewPost,
) {
  if (!content && !imgList?.length && !videoId) throw new Refusal(1002, "请输入内容");
  if (content.includes("违禁词")) throw new Refusal(-23018, "内容含敏感词，审核中");
  const post: Post = {
    id: String(++lastId),
    writer: personOf(loggedIn(user)),
    title,
    content,
    images: imgList ?? [],
    video: videoId ? (videos.find(({ name }) => name === videoId) ?? videos[0]) : undefined,
    topicIds: socialTagList ?? [],
    time: Date.now(),
    likes: 0,
    likedBy: new Set(),
    isAnonymous: isAnonymous === 1,
    isTop: false,
  };
  posts.unshift(post);
  commentsAt(placeOf(post)); // nobody has said anything yet
  return post;
}

export function removePost(user: User, id: string) {
  const post = postById(id);
  if (post.writer.id !== loggedIn(user).id) throw new Refusal(1003, "只能删除自己写的内容");
  posts.splice(posts.indexOf(post), 1);
}

/** A post as answers describe it. `followed` are the authors whom the user follows. */
export function postCard(user: User, post: Post, followed: ReadonlySet<string> = new Set()) {
  const { writer, video, likedBy } = post;
  const comments = commentsOf(post);
  // Stays 0 for writers without an authorId, whoever is followed.
  const isFollowed = writer.authorId && followed.has(writer.authorId) ? 1 : 0;
  return {
    postId: post.id,
    title: post.title,
    content: post.content,
    imgList: post.images,
    isVideo: video ? 1 : 0,
    video,
    socialTagList: post.topicIds.map((id) => ({
      socialTagId: id,
      socialTagName: topics.find((topic) => topic.id === id)?.name,
    })),
    userInfo: post.isAnonymous ? ANONYMOUS : { ...personCard(writer), isFollowed },
    isOwn: user.id && writer.id === user.id ? 1 : 0,
    isAnonymous: post.isAnonymous ? 1 : 0,
    commentCount: comments.reduce((count, { replies }) => count + 1 + replies.length, 0),
    commentList: byLikes(comments)
      .slice(0, 1)
      .map((comment) => commentCard(user, comment, 0)),
    likeCount: post.likes + likedBy.size,
    isLike: likedBy.has(user.id) ? 1 : 0,
    createTimeOrigin: post.time,
    createTime: timeText(post.time),
    isTop: post.isTop ? 1 : 0,
  };
}
