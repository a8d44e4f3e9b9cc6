import { claim, get } from "#core/http/http.ts";
import { answer, flag, int, list, model, one, real, text, wholeList } from "#core/model/decode.ts";

export class ExpLevelInfo extends model({
  curLevel: int.or(0),
  /** The same as `curLevel` at the top. */
  nextLevel: int.or(0),
  curPoint: int.or(0),
  /** What is still needed for `nextLevel`. */
  diffPoint: int.or(0),
}) {}

/** What a level takes, and what it brings. Its place in the list is the level: one that can't be read fails them all. */
export class ExpLevel extends model({ expPoint: int.or(0), obtainRedBean: int.or(0), obtainCoin: int.or(0) }) {}

class ExpRecord extends model({ id: text, title: text, createTimeStr: text, obtain: int }) {}

export class VipLevelInfo extends model({
  /** Coins spent within twelve calendar months. */
  amount: int.or(0),
  level: int,
}) {}

export class MedalItem extends model({
  coverUrl: text,
  badgeLogo: text.or(""),
  badgeName: text,
  /** 1: it has more to tell. */
  isValid: int,
}) {}

class MedalDetail extends model({
  coverUrl: text,
  receiveTime: text,
  curLv: int.or(0),
  badgeName: text,
  tip: text,
  /** The way to the next level, in percent. */
  precent: real.or(0),
}) {}

class ExpLevelInfoModel extends answer(one(ExpLevelInfo).required) {}
class ExpLevelConfigModel extends answer(one(model({ items: wholeList(ExpLevel).required })).required) {}
class ExpRecordListModel extends answer(one(model({ isLast: int, items: list(ExpRecord).required })).required) {}
class VipLevelInfoModel extends answer(one(VipLevelInfo).required) {}
class MedalListInfoModel extends answer(
  one(model({ totalAmount: int, ownAmount: int, isLast: flag, items: list(MedalItem).required })).required,
) {}
class MedalDetailInfoModel extends answer(one(MedalDetail).required) {}

export const api = {
  getExpLevelInfo: () => get("/api/v1/exp/info", ExpLevelInfoModel),
  getExpLevelConfig: () => get("/api/v1/exp/config", ExpLevelConfigModel),
  getExpRecordList: (pageIndex: number) => get("/api/v1/exp/list", ExpRecordListModel, { pageIndex, pageSize: 20 }),
  getVipLevelInfo: () => get("/api/v1/user/levelVip", VipLevelInfoModel),
  getMedalList: (pageIndex: number, pageSize: number) =>
    get("/api/v1/medal/index", MedalListInfoModel, { pageIndex, pageSize }),
  /** Only for the reader who has tapped: it opens over whatever shows by then. */
  getMedalDetail: (badgeLogo: string) => claim("/api/v1/medal/detail", MedalDetailInfoModel, { badgeLogo }),
};
