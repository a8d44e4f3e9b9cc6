import { Post, postStore } from "#components/post_item/post.ts";
import { ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { get } from "#core/http/http.ts";
import { answer, extras, flag, int, list, model, one, text } from "#core/model/decode.ts";
import { HotTags } from "./models/topics.ts";

export class WeeklyTopicItem extends model({ label: text, socialTagId: text, socialTagName: text.or("") }) {}

const adList = extras(ZqSwiperSlide).required;
const socialTagInfo = one(model({ title: text, items: extras(WeeklyTopicItem).required })).required;

class RecommendBaseModel extends answer(one(model({ adList, socialTagInfo })).required) {}
class TabBaseModel extends answer(one(model({ adList, socialTagInfo, hasTopic: flag })).required) {}
class AuthorBaseModel extends answer(one(model({ adList })).required) {}
class FollowBaseModel extends answer(one(model({ hotSocialTagInfo: one(HotTags).required })).required) {}

export class FeedPage extends model({
  items: list(Post).required,
  isLast: int,
  /** Of the follow feed: it grows with every post. */
  firstPostNum: int,
  /** Of the follow feed: when the service has answered, in milliseconds. */
  currentTime: int,
}) {}
class FeedModel extends answer(one(FeedPage).required) {}

const S = "/api/v1/community/square";

async function posts(path: string, query: Record<string, number>) {
  const keep = postStore.expect();
  const answer = await get(path, FeedModel, query);
  keep(answer.data.items);
  return answer;
}

/** The feeds of the square. Those without a page index go on where the service has ended: 0 begins anew, 1 goes on. */
export const feeds = {
  getRecommendBase: () => get(`${S}/recommendBaseInfo`, RecommendBaseModel),
  getRecommended: (recommendType: 0 | 1) => posts(`${S}/recommendList`, { recommendType, pageSize: 10 }),
  /** `source` 1: selected posts, 2: the newest. */
  getRecommendedChild: (source: number, pageIndex: number) =>
    posts(`${S}/recommendChildTabList`, { source, pageIndex, pageSize: 10 }),
  getVideos: (pageSize: number) => posts(`${S}/recommendList`, { recommendType: 1, videoOnly: 1, pageSize }),
  getFollowBase: () => get(`${S}/followBaseInfo`, FollowBaseModel),
  getFollowed: (pageIndex: number, pageSize: number) => posts(`${S}/followList`, { pageIndex, pageSize }),
  getTabBase: (tabId: number) => get(`${S}/tabBaseInfo`, TabBaseModel, { tabId }),
  getTabPosts: (tabId: number, recommendType: 0 | 1) =>
    posts(`${S}/tabPostList`, { tabId, recommendType, pageSize: 20 }),
  getAuthorBase: () => get(`${S}/authorTabBaseInfo`, AuthorBaseModel),
  getAuthorPosts: (pageIndex: number) => posts(`${S}/authorTabList`, { pageIndex, pageSize: 10 }),
};
