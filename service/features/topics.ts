import { type Feature, loggedIn, Refusal } from "../feature.ts";
import { type Topic, topics } from "../library/posts.ts";
import type { User } from "../users.ts";
import { tagCard } from "./square.ts";

const [TAG_LENGTH, TOPIC_LENGTH] = [6, 16];

/** Members may found topics; everybody may found tags. */
const canCreateTopic = (user: User) => user.membership > 0;

const named = ({ id, name }: Topic) => ({ socialTagId: id, socialTagName: name });

/** What a new post can be about. */
export default {
  "GET /api/v1/community/post/recommendTag": ({ user }) => ({
    recommendList: topics.slice(0, 12).map(named),
    isAuthor: 0,
    canCreateTopic: canCreateTopic(user),
  }),
  "GET /api/v1/community/post/searchTag": ({ query, user }) => {
    const keyword = query.keyword ?? "";
    const found = topics.filter(({ name }) => [...keyword].some((letter) => name.includes(letter)));
    const isKnown = topics.some(({ name }) => name === keyword);
    const isFree = keyword.length <= (canCreateTopic(user) ? TOPIC_LENGTH : TAG_LENGTH);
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
    if (isTopic && !canCreateTopic(loggedIn(user))) throw new Refusal(1003, "暂无权限，仅开放部分用户");
    if (name.includes("违禁词")) throw new Refusal(-23018, "名称含敏感词，请修改");
    if (topics.some((topic) => topic.name === name)) throw new Refusal(1004, "已经有同名的话题了");
    const id = String(5001 + topics.length);
    topics.push({ id, name, description: body.description ?? "", isTag: !isTopic });
    return { socialTagId: id };
  },
} satisfies Feature;
