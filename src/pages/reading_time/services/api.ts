import { ensure, get } from "#core/http/http.ts";
import { answer, int, list, model, one, text } from "#core/model/decode.ts";

/** A reading time that brings coins. `completeStatus`: 0 still to come, 1 collected, anything else reached. */
export class Reward extends model({ readMins: int.or(0), amount: int.or(0), completeStatus: int.or(0) }) {}

export class Week extends model({
  totalMins: int.or(0),
  /** Minutes until the next reward. */
  needTime: int.or(0),
  /** 0: there are coins to collect. */
  status: int,
  listInfo: list(Reward).required,
}) {}

/** The reader, as the page names them. */
export class User extends model({ nickName: text.or(""), headImage: text }) {}

class ReadDurationModel extends answer(one(Week).required) {}
class ReceiveReadDurationModel extends answer(one(model({ coin: text.or("0") })).required) {}
class UserInfoModel extends answer(one(User).required) {}

export const api = {
  getReadDuration: () => get("/api/v1/readDuration/index", ReadDurationModel),
  receive: () => ensure("/api/v1/readDuration/receive", ReceiveReadDurationModel),
  getUserInfo: () => get("/api/v1/user/get", UserInfoModel),
};
