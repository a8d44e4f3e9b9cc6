/*
 * Tells what users do in the community: whom and what they follow, who follows them, and which
 * posts they wrote or liked. For the user's own page, follows come from the real state; for
 * others, and for fans, someOf draws them from dice seeded with a name and an id. The same seed
 * gives the same draw, which is why counts and lists fit together without anything being stored.
 */
import { Dice } from "../dice.ts";
import { type Call, type Feature, loggedIn, paged } from "../feature.ts";
import { type Person, personCard, readers } from "../library/people.ts";
import { followedTopics, posts, topics } from "../library/posts.ts";
import type { User } from "../users.ts";
import { followedPeople } from "./follows.ts";
import { postPage } from "./posts.ts";
import { tagCard } from "./square.ts";
import { topicCard } from "./topics.ts";

/** Some people or topics that are always the same for somebody. Reader 20002 is alone. */
const someOf = <T>(list: readonly T[], name: string, id = "") =>
  id === "20002" ? [] : new Dice(`${name} of ${id}`).some(list, new Dice(`count of ${name} of ${id}`).whole(1, 30));

/**
 * The draw is from all readers and may hit the person asked about, who is taken out again.
 */
const fansOf = (id: string) => someOf(readers, "fans", id).filter((fan) => fan.id !== id);
const likedBy = (user: User) => posts.filter((post) => post.likedBy.has(user.id));

/**
 * The counts are worked out after paging, for the people on the page alone, because each one takes
 * a fresh draw and a walk through all posts.
 */
function userPage(people: readonly Person[], { query }: Call) {
  const page = paged(people, query);
  const items = page.items.map((person) => ({
    ...personCard(person),
    fansCountStr: String(fansOf(person.id).length),
    postCountStr: String(posts.filter(({ writer }) => writer.id === person.id).length),
  }));
  return { ...page, items };
}

/** What somebody follows; the user's own is asked for without an id. */
function followed({ query, user }: Call) {
  const isOwn = query.self === "1";
  // Both branches give a set of topic ids, so the split below need not know whose page it is.
  const ids = isOwn
    ? followedTopics(loggedIn(user))
    : new Set(someOf(topics, "topics", query.userId).map(({ id }) => id));
  // Filtering topics by id keeps the order of topics, not the order in which they were followed.
  const own = topics.filter(({ id }) => ids.has(id));
  return {
    tags: own.filter(({ isTag }) => isTag),
    topics: own.filter(({ isTag }) => !isTag),
    people: isOwn ? followedPeople(user) : someOf(readers, "followed", query.userId),
  };
}

/** What users have done in the community, and who follows whom. */
export default {
  "GET /api/v1/homePage/myCommunityBaseInfo": ({ user }) => {
    const { id } = loggedIn(user);
    // The position gives the type sent below: 1 followed, 2 fans, 3 own posts, 4 liked posts.
    // Reordering the list would swap the figures.
    const counts = [
      followedPeople(user).length + followedTopics(user).size,
      fansOf(id).length,
      posts.filter(({ writer }) => writer.id === id).length,
      likedBy(user).length,
    ];
    return { communityCountInfoList: counts.map((count, i) => ({ type: i + 1, countStr: String(count) })) };
  },
  "GET /api/v1/homePage/myCommunityLikePostList": (call) => postPage(call, likedBy(loggedIn(call.user))),
  "GET /api/v1/homePage/getFansListOfUser": (call) =>
    userPage(fansOf(call.query.self === "1" ? loggedIn(call.user).id : call.query.userId!), call),
  "GET /api/v1/community/square/followTagCountInfo": (call) => {
    const { tags, topics, people } = followed(call);
    return { followTagCount: tags.length, followTopicCount: topics.length, followUserCount: people.length };
  },
  /** `type` 1: tags, 2: topics, 3: people. */
  "GET /api/v1/community/square/followTagList": (call) => {
    const { tags, topics, people } = followed(call);
    const type = Number(call.query.type);
    // People have cards of their own and leave here; below, 1 means tags and any other number
    // means topics.
    if (type === 3) return { ...userPage(people, call), type };
    const page = paged(type === 1 ? tags : topics, call.query);
    return { ...page, type, items: page.items.map((topic) => topicCard(call.user, topic)) };
  },
  "GET /api/v1/community/square/hotTagInfo": ({ user }) => ({
    hotSocialTagInfo: { title: "热门标签", items: topics.slice(0, 8).map((topic) => tagCard(user, topic)) },
  }),
} satisfies Feature;
