import { HttpError } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { ensure } from "#core/http/http.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { BaseStore } from "#core/store/base_store.ts";
import { forgetWithReader } from "#core/user/reader.ts";

interface Followed {
  isFollowed: boolean;
}

/** Whom the reader follows, by the id of the author. Every page that shows one follows. */
export const authorStore = new BaseStore<Followed>();
/** The same by the id of the user. */
export const personStore = new BaseStore<Followed>();
forgetWithReader(() => {
  authorStore.clear();
  personStore.clear();
});

const FOLLOWED_ALREADY = -22001;
const NOT_FOLLOWED = -22002;

/** The service refuses what holds anyway. */
const isSoAlready = (error: unknown, isFollowed: boolean) =>
  error instanceof HttpError &&
  error.cause instanceof UnexpectCodeError &&
  error.cause.code === (isFollowed ? FOLLOWED_ALREADY : NOT_FOLLOWED);

/** Follows an author or no longer, and tells the reader. Fails when nothing has changed. `userId` is the author's own. */
export async function followAuthor(authorId: string, isFollowed: boolean, userId?: string) {
  try {
    const status = isFollowed ? 1 : 0;
    await ensure("/api/v1/author/collectAuthor", ResponseDataBaseModel, { authorId, status });
    Toast.show(isFollowed ? "关注作家成功" : "已取消关注作家");
  } catch (error) {
    defaultOnError(error);
    if (!isSoAlready(error, isFollowed)) throw error;
  }
  authorStore.change(authorId, { isFollowed });
  for (const id of [authorId, userId]) if (id) personStore.change(id, { isFollowed });
}
