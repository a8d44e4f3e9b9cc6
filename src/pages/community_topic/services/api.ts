import { Post, postStore } from "#components/post_item/post.ts";
import { ZqAdVerticalSwiperSlide } from "#components/swiper/ad_vertical_swiper.tsx";
import { get } from "#core/http/http.ts";
import { answer, by, int, list, map, model, one, rawList, readEach, text } from "#core/model/decode.ts";

const some = text.or("");
const ANNOUNCEMENT = 1;

const lineOf = (found: unknown) => {
  const ad = map.required.read(found, {});
  return ad.communityTagAdType === ANNOUNCEMENT
    ? { ...ad, tip: "公告", tipBgColor: ["var(--primaryLinear2)"] }
    : { ...ad, tip: "活动", tipBgColor: ["var(--primaryLinear1)"] };
};

/** What a topic announces. */
const ads = by((found) => readEach(rawList.or([]).read(found, {}), (ad) => ZqAdVerticalSwiperSlide.decode(lineOf(ad))));

const pictures = by((found) => readEach(rawList.or([]).read(found, {}), (url) => text.read(url, {})));

/** A tag or a topic as its own page shows it. */
export class TopicInfo extends model({
  socialTagId: some,
  socialTagName: some,
  socialTagDesc: some,
  socialTagImgs: pictures,
  discussCountStr: text,
  readCountStr: text,
  followedCountStr: text,
  /** 1: the reader follows it. */
  isFollowed: int,
  ads,
}) {}
class TopicInfoModel extends answer(one(TopicInfo).required) {}

class PostListModel extends answer(one(model({ isLast: int, items: list(Post).required })).required) {}

/** 1: a tag, 2: a topic. */
export type TopicType = 1 | 2;

export const api = {
  getSocialTagInfo: (socialTagId: string, type: TopicType, signal?: AbortSignal) =>
    get("/api/v1/community/socialTag/getSocialTagInfo", TopicInfoModel, { socialTagId, type }, { signal }),
  /** `filter` 0: those that many like, 1: the newest. */
  async getSocialTagPostList(socialTagId: string, type: TopicType, filter: 0 | 1, pageIndex: number) {
    const query = { socialTagId, type, pageIndex, pageSize: 20, filter };
    const keep = postStore.expect();
    const { data } = await get("/api/v1/community/socialTag/getPostListByPage", PostListModel, query);
    keep(data.items);
    return data;
  },
};
