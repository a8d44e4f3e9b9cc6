import { authorStore, personStore } from "#components/follow_button/authors.ts";
import { orTell } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { forPresentReader } from "#core/user/reader.ts";
import { api } from "./api.ts";
import type { PersonUser } from "./models.ts";

/** Who it is, and how much they have written. */
export async function loadPerson(userId: string) {
  const learnFollowed = forPresentReader((isFollowed: boolean) => personStore.learn(userId, { isFollowed }));
  const [{ data: info }, { data: counts }] = await Promise.all([api.getUserInfo(userId), api.getListCount(userId)]);
  learnFollowed(info.userInfo.isRelated === 1);
  const countOf = (type: number) => counts.commentBannerInfoList.find((count) => count.type === type)?.countStr ?? "0";
  return { info, postCount: counts.communityPostNum, countOf };
}

/** Follows somebody or no longer, and tells the reader. An author's own page and their posts follow. */
export async function followPerson(userId: string, { isAuthor, authorId }: PersonUser, isFollowed: boolean) {
  await orTell(api.goFollowUser(userId, isFollowed));
  Toast.show(isFollowed ? "关注成功" : "已取消关注");
  personStore.change(userId, { isFollowed });
  if (isAuthor === 1) authorStore.change(authorId, { isFollowed });
}
