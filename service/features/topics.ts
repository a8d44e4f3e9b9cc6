/*
 * Lists, shows, searches and founds the community's tags and topics. Both kinds lie in the one
 * shared array of topics, told apart by isTag, and their posts are found by looking for the id in
 * each post's topicIds. List requests narrow that array, cut a page and only then build cards;
 * requests about one entry go through topicIn, which refuses unknown ids. A newly founded entry is
 * pushed onto the same array, so later lists and searches see it.
 */
import { type Call, type Feature, loggedIn, paged, Refusal } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { personCard } from "../library/people.ts";
import { followedTopics, posts, type Topic, topics } from "../library/posts.ts";
import type { User } from "../users.ts";
import { postPage } from "./posts.ts";
import { byLikes, TABS, tagCard } from "./square.ts";

/**
 * The longest names that a search offers to found, counted by string length; the limit itself is
 * still allowed.
 */
const [TAG_LENGTH, TOPIC_LENGTH] = [6, 16];

/** Members may found topics; everybody may found tags. */
const canCreateTopic = (user: User) => user.membership > 0;

const named = ({ id, name }: Topic) => ({ socialTagId: id, socialTagName: name });

/**
 * This scans all posts on each call and returns a new array, which the caller may sort without
 * disturbing the posts.
 */
const about = ({ id }: Topic) => posts.filter(({ topicIds }) => topicIds.includes(id));

/** A tag or a topic with its picture. One that nobody has posted about has none. */
export const topicCard = (user: User, topic: Topic) => {
  // The numbers all follow from the count of posts: 3 posts make 15630 reads, shown as "1.6万". The
  // picture follows from the id: 5001 leaves 1 when divided by 4 and gets "city".
  const { length } = about(topic);
  return {
    ...tagCard(user, topic),
    socialTagImg: length
      ? `/pictures/photo/${["moon", "city", "forest", "lanterns"][Number(topic.id) % 4]}-${topic.id}_400x400.jpg`
      : "",
    readCount: length * 5210,
    readCountStr: length ? `${(length * 0.521).toFixed(1)}万` : "",
    postCount: length,
  };
};

/** The tags or the topics of a tab of the square, or without one of the whole community. */
function listed({ query }: Call, isTag: boolean) {
  // An id that no tab has leaves this undefined, and the list comes out empty; only a request
  // without a tabId gets the whole community.
  const tab = TABS.find(({ tabId }) => tabId === Number(query.tabId));
  return topics.filter((topic) => topic.isTag === isTag && (!query.tabId || tab?.topicIds.includes(topic.id)));
}
const tagPage = (call: Call) => {
  const page = paged(listed(call, true), call.query);
  return { ...page, items: page.items.map((topic) => tagCard(call.user, topic)) };
};
function topicPage(call: Call) {
  const page = paged(listed(call, false), call.query);
  const items = page.items.map((topic) => {
    // The sample post is the first whose writer is not anonymous, since the writer's card goes out
    // with it. If there is none, postInfo stays undefined and JSON leaves it out.
    const post = about(topic).find(({ isAnonymous }) => !isAnonymous);
    const postInfo = post && {
      postId: post.id,
      title: post.title,
      content: post.content,
      userInfo: { ...personCard(post.writer), membershipImg: "", membershipImgRatio: 1 },
    };
    return { ...topicCard(call.user, topic), label: "", postInfo };
  });
  // The items stand after the spread so that the finished cards replace the bare topics of the
  // page.
  return { ...page, canCreateTopic: canCreateTopic(call.user), items };
}

function topicIn({ query }: Call) {
  const topic = topics.find(({ id }) => id === query.socialTagId);
  if (!topic) throw new Refusal(-45003, "话题不存在或已删除");
  return topic;
}

/** Tags and topics: what a new post can be about, and what others say there. */
export default {
  "GET /api/v1/community/square/tagList": tagPage,
  "GET /api/v1/community/square/tabTagList": tagPage,
  "GET /api/v1/community/square/topicList": topicPage,
  "GET /api/v1/community/square/tabTopicList": topicPage,
  "GET /api/v1/community/socialTag/getSocialTagInfo": (call) => {
    const topic = topicIn(call);
    const card = topicCard(call.user, topic);
    // Topics with an odd id show up to three advertisements, those with an even id none.
    const news = Number(topic.id) % 2 ? ads(686, 232).slice(0, 3) : [];
    return {
      ...card,
      socialTagDesc: topic.description,
      socialTagImgs: card.socialTagImg ? [card.socialTagImg] : [],
      followedCountStr: String((Number(topic.id) % 997) + (followedTopics(call.user).has(topic.id) ? 1 : 0)),
      ads: news.map((ad, i) => ({ ...ad, adTitle: ad.title, addId: Number(ad.adId), communityTagAdType: i ? 2 : 1 })),
    };
  },
  /** `filter` 1: the newest first. */
  "GET /api/v1/community/socialTag/getPostListByPage": (call) => {
    const found = about(topicIn(call));
    // With filter 1 the posts keep the order in which they are stored; otherwise the likes decide.
    return postPage(call, call.query.filter === "1" ? found : found.sort(byLikes));
  },
  "GET /api/v1/community/post/recommendTag": ({ user }) => ({
    recommendList: topics.slice(0, 12).map(named),
    isAuthor: 0,
    canCreateTopic: canCreateTopic(user),
  }),
  "GET /api/v1/community/post/searchTag": ({ query, user }) => {
    const keyword = query.keyword ?? "";
    // One shared character is enough for a hit, so a longer keyword finds more, and an empty one
    // finds nothing.
    const found = topics.filter(({ name }) => [...keyword].some((letter) => name.includes(letter)));
    const isKnown = topics.some(({ name }) => name === keyword);
    const isFree = keyword.length <= (canCreateTopic(user) ? TOPIC_LENGTH : TAG_LENGTH);
    // The offer to found the keyword as a new name: it has no id yet, and isNew tells it from the
    // hits that follow it.
    const offer = { socialTagId: "", socialTagName: keyword, discussCountStr: "", isNew: 1 };
    return {
      canCreateTopic: canCreateTopic(user),
      socialTagList: [
        ...(isKnown || !isFree ? [] : [offer]),
        ...found.map((topic) => ({ ...tagCard(user, topic), isNew: 0 })),
      ],
    };
  },
  "POST /api/v1/community/post/createTag": ({ body, user }) => {
    const isTopic = body.type === 1;
    const { socialTagName: name } = body;
    // The login is asked for only when a topic is founded; for a tag the check ends at isTopic.
    if (isTopic && !canCreateTopic(loggedIn(user))) throw new Refusal(1003, "暂无权限，仅开放部分用户");
    if (name.includes("违禁词")) throw new Refusal(-23018, "名称含敏感词，请修改");
    // Tags and topics share one set of names, so a tag also blocks a topic of the same name.
    if (topics.some((topic) => topic.name === name)) throw new Refusal(1004, "已经有同名的话题了");
    // The id comes from the array's length: with 40 entries the next is "5041". It stays unique
    // only as long as entries are never removed.
    const id = String(5001 + topics.length);
    topics.push({ id, name, description: body.description ?? "", isTag: !isTopic });
    return { socialTagId: id };
  },
} satisfies Feature;
