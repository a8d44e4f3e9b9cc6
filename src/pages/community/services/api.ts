import { ensure, get, publish } from "#core/http/http.ts";
import { answer, ResponseDataBaseModel, raw } from "#core/model/decode.ts";
import { FocusCountModel, FocusHotTagModel, FocusTopicModel, FocusUserModel } from "./models/follows.ts";
import { RecommendTagModel, TabListModel, TagListModel, TopicListModel } from "./models/topics.ts";

/** The answer is the post as JSON, for `selfPosts`. Whatever it is, the service has taken the post. */
class NewPostModel extends answer(raw) {}

interface NewPost {
  title: string;
  /** As `RichTextUtils.encode` writes it. */
  content: string;
  isAnonymous: 0 | 1;
  /** The ids of what it is about. */
  socialTagList: readonly string[];
  imgList: readonly string[] | null;
  videoId: string;
}

/** Says in a query whose follows are asked for: without a `userId` the reader's own. */
const whose = (userId?: string) => ({ userId: userId ?? "", self: userId === undefined ? 1 : 0 });

/** What the community's pages ask of the service beside posts and feeds. Likes: `likePost` of the post's card. */
export const api = {
  getTabList: (signal?: AbortSignal) => get("/api/v1/community/square/tabList", TabListModel, {}, { signal }),
  getTabTopicList: (tabId: number, pageIndex: number) =>
    get("/api/v1/community/square/tabTopicList", TopicListModel, { tabId, pageIndex, pageSize: 20 }),
  getTabTagList: (tabId: number, pageIndex: number, pageSize: number) =>
    get("/api/v1/community/square/tabTagList", TagListModel, { tabId, pageIndex, pageSize }),
  getCommunityTopicList: (pageIndex: number) =>
    get("/api/v1/community/square/topicList", TopicListModel, { pageIndex, pageSize: 20 }),
  getCommunityTagList: (pageIndex: number, pageSize: number) =>
    get("/api/v1/community/square/tagList", TagListModel, { pageIndex, pageSize }),
  createPost: (body: NewPost) => publish("/api/v1/community/post/createPost", NewPostModel, body),
  /** `status` 1 follows the tag or topic, 0 no longer. Pages use `followTag`, which tells all others. */
  focusOnSocialTag: (body: { socialTagId: string; status: 0 | 1 }) =>
    ensure("/api/v1/community/socialTag/focusOnSocialTag", ResponseDataBaseModel, body),
  /** For a tab of the square; -1 where only the answer's `isAuthor` counts. */
  getRecommendTagList: (tabId: number) => get("/api/v1/community/post/recommendTag", RecommendTagModel, { tabId }),
  getFollowTagCountInfo: (userId?: string) =>
    get("/api/v1/community/square/followTagCountInfo", FocusCountModel, whose(userId)),
  /** `type` 1: tags, 2: topics. */
  getMyFocusTopicList: (type: 1 | 2, pageIndex: number, userId?: string) =>
    get("/api/v1/community/square/followTagList", FocusTopicModel, { type, ...whose(userId), pageIndex, pageSize: 20 }),
  getMyFocusUserList: (pageIndex: number, userId?: string) =>
    get("/api/v1/community/square/followTagList", FocusUserModel, {
      type: 3,
      ...whose(userId),
      pageIndex,
      pageSize: 20,
    }),
  getMyFocusHotTag: () => get("/api/v1/community/square/hotTagInfo", FocusHotTagModel),
};
