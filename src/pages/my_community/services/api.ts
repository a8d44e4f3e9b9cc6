import { Post, postStore } from "#components/post_item/post.ts";
import { User } from "#components/user_info/user.ts";
import { get } from "#core/http/http.ts";
import { answer, int, list, model, one, text } from "#core/model/decode.ts";

class Count extends model({ type: int, countStr: text.or("") }) {}
class CountsModel extends answer(one(model({ communityCountInfoList: list(Count).required })).required) {}
class PostListModel extends answer(one(model({ isLast: int, items: list(Post).required })).required) {}
class FansModel extends answer(one(model({ isLast: int, items: list(User).or([]) })).required) {}

/** The `type` of each count: whom the reader follows, who follows them, their posts, and those that they like. */
export const [FOLLOWED, FANS, POSTS, LIKED] = [1, 2, 3, 4] as const;

async function posts(path: string, query: Record<string, number>) {
  const keep = postStore.expect();
  const { data } = await get(path, PostListModel, { ...query, pageSize: 20 });
  keep(data.items);
  return data;
}

/** What the reader has done in the community, and who follows whom. */
export const api = {
  getMyCommunityBaseInfo: () => get("/api/v1/homePage/myCommunityBaseInfo", CountsModel),
  getMyCommunityPostList: (pageIndex: number) => posts("/api/v1/homePage/communityPostList", { self: 1, pageIndex }),
  getMyCommunityLikePostList: (pageIndex: number) => posts("/api/v1/homePage/myCommunityLikePostList", { pageIndex }),
  /** Without a `userId` the reader's own. */
  getMyFans: (pageIndex: number, userId?: string) =>
    get("/api/v1/homePage/getFansListOfUser", FansModel, {
      userId: userId ?? "",
      self: userId === undefined ? 1 : 0,
      pageIndex,
      pageSize: 20,
    }),
};
