import { ensure, get, publish } from "#core/http/http.ts";
import { answer, extras, int, list, model, one, text } from "#core/model/decode.ts";

/** What the reader may exchange. */
export class ExchangeUser extends model({
  isLogin: int,
  isMember: int,
  isNewUser: int,
  /** 0: not now. */
  canUserExchange: int,
  weeklyExchangeUpperTime: int.or(0),
  hasQyWxRelation: int.or(0),
}) {}
class UserModel extends answer(one(ExchangeUser).required) {}

export class Advertisement extends model({ adImgUrl: text, adJumpUrl: text, adId: text }) {}
class SloganModel extends answer(
  one(
    model({
      authorInfo: one(model({ authorId: text, authorName: text, authorImg: text, authorDesc: text })),
      sloganInfo: one(model({ img: text, text })).required,
      adList: extras(Advertisement).or([]),
    }),
  ).required,
) {}

const coins = int.or(0);
/** The gift for coins instead. */
export class ChangeInfo extends model({ name: text, price: coins, originPrice: coins, tip: text }) {}
/** What the reader can pay with: that of iPhones and that of elsewhere are never mixed. */
export class Coins extends model({
  balance: coins,
  iosWorthBalance: coins,
  worthBalance: coins,
  freeBalance: coins,
  iosFreeBalance: coins,
}) {}
class GiftBook extends model({ bookId: text.required, bookName: text.or("") }) {}

/** What a code has brought, or what stands in its way. */
export class Exchange extends model({
  /** 1: books for good, 3: no books but coupons, coins and beans, else: books for a while. */
  commandType: int,
  successMsg: text,
  userInfo: one(Coins),
  changeInfo: one(ChangeInfo),
  booksInfo: one(
    model({
      /** In seconds. */
      remainDuration: int.or(0),
      desc: text,
      items: list(GiftBook).required,
    }),
  ).required,
  /** `type` 1: a coupon, 2: coins, 3: red beans. */
  marketInfo: extras(model({ type: int, desc: text })).required,
}) {}
export class ExchangeModel extends answer(one(Exchange).required) {}

class HistoryModel extends answer(
  one(
    model({
      isLast: int,
      /** Stands above the list. */
      toast: text,
      items: list(model({ msg: text, desc: text, dateTimeStr: text })).required,
    }),
  ).required,
) {}

const EXCHANGE = "/api/v1/gift/exchange";
export const api = {
  getUser: (exchangeCode: string) => get("/api/v2/gift/getGiftUserInfo", UserModel, { exchangeCode }),
  getSlogan: (exchangeCode: string) => get("/api/v2/gift/getGiftAuthorInfo", SloganModel, { exchangeCode }),
  exchange: (exchangeCode: string) => ensure(EXCHANGE, ExchangeModel, { exchangeCode, type: 0 }),
  /** Takes the gift for coins: the answer counts whoever reads by then. */
  buy: (exchangeCode: string) => publish(EXCHANGE, ExchangeModel, { exchangeCode, type: 1 }),
  getHistory: (pageIndex: number) => get("/api/v1/gift/list", HistoryModel, { pageIndex, pageSize: 20 }),
};
