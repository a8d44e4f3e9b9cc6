import { User } from "#components/user_info/user.ts";
import { get } from "#core/http/http.ts";
import { answer, int, list, model, one, text } from "#core/model/decode.ts";

class FansListModel extends answer(one(model({ isLast: int, totalFans: text, items: list(User).or([]) })).required) {}

/** Where the reader stands among a book's fans. */
export class Standing extends model({
  rank: int.or(0),
  avatar: text,
  /** What the reader has given, in fan value. */
  point: int.or(0),
  /** Where the next level begins; 0 after the last. */
  nextLevelPoint: int.or(0),
  nextLevelName: text,
}) {}

class UserfansInfoModel extends answer(one(Standing).required) {}

export const api = {
  getFansList: (bookId: string, pageIndex: number) =>
    get("/api/v1/fans/list", FansListModel, { bookId, pageIndex, pageSize: 20 }),
  getUserFansInfo: (bookId: string, signal?: AbortSignal) =>
    get("/api/v1/fans/userFans", UserfansInfoModel, { bookId }, { signal }),
};
