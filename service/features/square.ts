/*
 * Serves the community square: its tabs, banners, topics and streams of posts. Streams come in two
 * kinds: `next` remembers per user how far each named stream has been read, while the others hand
 * a list to `postPage` together with the call. Both start from the shared `posts`, which is
 * filtered or copied but must not be sorted in place. Follows of authors and topics decide what
 * `followedPosts` lets through.
 */
import { type Call, type Feature, loggedIn, Refusal } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { newsOf } from "../library/news.ts";
import { followedTopics, type Post, posts, type Topic, topics } from "../library/posts.ts";
import { perUser, type User } from "../users.ts";
import { followedAuthors } from "./follows.ts";
import { cardOf, postPage } from "./posts.ts";

/** The tabs that the service adds to the square: what a post in them is about. */
export const TABS = [
  { tabId: 1, tabName: "书荒", hasTopic: true, topicIds: ["5003", "5004", "5006", "5008"] },
  { tabId: 2, tabName: "古言", hasTopic: false, topicIds: ["5002", "5005", "5007", "5009"] },
  { tabId: 3, tabName: "同人/创作", hasTopic: true, topicIds: ["5010", "5011", "5012", "5013"] },
];

/**
 * Takes up to three banners, fewer near the end of the ads. The callers' windows overlap: tab 1
 * starts at 2 and tab 2 at 4, so both show the ad at index 4.
 */
const banners = (from: number) => ads(686, 232).slice(from, from + 3);

/**
 * Labels go by position, so whichever topics come first in `list` get them.
 */
const topicItems = (list: readonly Topic[]) =>
  list.map(({ id, name }, i) => ({ label: ["荐", "热", ""][i] ?? "", socialTagId: id, socialTagName: name }));

/**
 * Scales the real number of posts up: 3 posts count as 411 discussions.
 */
const discussions = ({ id }: Topic) => posts.filter(({ topicIds }) => topicIds.includes(id)).length * 137;

/** A tag as lists show it. */
export const tagCard = (user: User, topic: Topic) => {
  // From 10,000 on, the text switches to units of 万 with one decimal: 72 posts give "9864", 73
  // give 10,001 and so "1.0万".
  const count = discussions(topic);
  return {
    socialTagId: topic.id,
    socialTagName: topic.name,
    discussCount: count,
    discussCountStr: count < 10_000 ? String(count) : `${(count / 10_000).toFixed(1)}万`,
    isFollowed: followedTopics(user).has(topic.id) ? 1 : 0,
  };
};

/** Whoever asks without a page goes on where they have been. */
const places = perUser(() => new Map<string, number>());

/**
 * `name` keeps the streams of one user apart, so two streams must not share it. A `recommendType`
 * of "0" starts from the top again.
 */
function next({ user, query }: Call, name: string, list: readonly Post[]) {
  const from = query.recommendType === "0" ? 0 : (places(user).get(name) ?? 0);
  const to = from + Number(query.pageSize ?? 10);
  // Wraps round at the end. With 25 posts and pages of 10 the places run 0, 10, 20; the third
  // answer has 5 posts and stores 0, so the next one begins anew. An end that is hit exactly, as
  // with 20 posts, wraps too.
  places(user).set(name, to < list.length ? to : 0);
  return { items: list.slice(from, to).map((post) => cardOf(user, post)) };
}

/**
 * Most liked first, adding the likes recorded in `likedBy` to the plain number.
 */
export const byLikes = (a: Post, b: Post) => b.likes + b.likedBy.size - a.likes - a.likedBy.size;

/** Those of the authors and topics that a user follows, and their own. */
function followedPosts(user: User) {
  // One filter over `posts` covers all three reasons, so a post that qualifies twice still appears
  // once, and the order of `posts` is kept.
  const authors = followedAuthors(user);
  const topics = followedTopics(user);
  return posts.filter(
    ({ writer, topicIds }) =>
      writer.id === user.id || authors.has(writer.authorId ?? "") || topicIds.some((id) => topics.has(id)),
  );
}

export default {
  "GET /api/v1/community/square/tabList": () => ({ tabList: TABS.map(({ tabId, tabName }) => ({ tabId, tabName })) }),
  "GET /api/v1/community/square/recommendBaseInfo": () => ({
    adList: banners(0),
    socialTagInfo: { title: "本周话题", items: topicItems(topics.slice(-9)) },
  }),
  "GET /api/v1/community/square/recommendList": (call) => {
    if (call.query.videoOnly === "1")
      return next(
        call,
        "videos",
        posts.filter(({ video }) => video),
      );
    // The copy is needed because `sort` works in place and would reorder `posts` for every other
    // stream.
    return next(call, "hot", [...posts].sort(byLikes));
  },
  /** `source` 1: selected posts, 2: the newest. */
  "GET /api/v1/community/square/recommendChildTabList": (call) => {
    const isNewest = call.query.source === "2";
    // The unary plus turns `isTop` into 1 or 0, which puts pinned posts in front. The sort is
    // stable, so within both groups the order of `posts` remains.
    const selected = posts.filter(({ likes, isTop }) => likes > 20 || isTop).sort((a, b) => +b.isTop - +a.isTop);
    return postPage(call, isNewest ? posts : selected, 10);
  },
  "GET /api/v1/community/square/followBaseInfo": ({ user }) => ({
    hotSocialTagInfo: { title: "热门标签", items: topics.slice(0, 8).map((topic) => tagCard(user, topic)) },
  }),
  "GET /api/v1/community/square/followList": (call) => {
    if (call.user.isGuest) throw new Refusal(-100, "还没有关注", false);
    const list = followedPosts(call.user);
    // Both numbers count the whole list, not the page. `redInfo` reports the same figure as
    // `firstPostNum`.
    return { ...postPage(call, list), count: list.length, firstPostNum: list.length, currentTime: Date.now() };
  },
  "GET /api/v1/community/square/tabBaseInfo": ({ query }) => {
    // An unknown or missing `tabId` falls back to the first tab. `topicIds` is taken out here so
    // that `...tab` does not send it.
    const { topicIds, ...tab } = TABS.find(({ tabId }) => tabId === Number(query.tabId)) ?? TABS[0]!;
    // Keeps the order of `topics`, not of `topicIds`, and that order decides which topics are
    // labelled.
    const own = topics.filter(({ id }) => topicIds.includes(id));
    return {
      ...tab,
      hasTag: true,
      adList: banners(tab.tabId * 2),
      socialTagInfo: { title: "热门话题", items: topicItems(own) },
    };
  },
  "GET /api/v1/community/square/tabPostList": (call) => {
    const { tabId, topicIds } = TABS.find(({ tabId }) => tabId === Number(call.query.tabId)) ?? TABS[0]!;
    // The key uses the id of the tab that was found, so a request that fell back shares its place
    // with tab 1.
    return next(
      call,
      `tab ${tabId}`,
      posts.filter((post) => post.topicIds.some((id) => topicIds.includes(id))),
    );
  },
  "GET /api/v1/community/square/authorTabBaseInfo": () => ({ adList: banners(8) }),
  "GET /api/v1/community/square/authorTabList": (call) =>
    postPage(
      call,
      posts.filter(({ writer, isAnonymous }) => writer.authorId && !isAnonymous),
      10,
    ),
  /** What others have done for the user, and how many posts there are of those whom they follow. */
  "GET /api/v1/community/square/redInfo": ({ user }) => ({
    ...newsOf(loggedIn(user)),
    firstPostNum: followedPosts(user).length,
  }),
  "GET /api/v1/client/getCommonConfig": () => {
    // Both gift fields below point to this one object, so a name added here appears in each.
    const pictures = Object.fromEntries(
      ["gift01", "gift02", "gift03", "gift04", "gift05", "gift06", "gift07", "gift08", "giftBig08"].map((name) => [
        name,
        "",
      ]),
    );
    return {
      checkNoticeList: [],
      websocketInfo: { urlList: [] },
      giftImgInfo: pictures,
      giftImgWebpInfo: pictures,
      enablePublishDonate: 1,
      enablePublishComment: 1,
      enableAppLog: 0,
      enableVideoComment: 1,
    };
  },
} satisfies Feature;
