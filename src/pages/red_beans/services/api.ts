import { get } from "#core/http/http.ts";
import { answer, int, list, model, one, text } from "#core/model/decode.ts";

/** How many beans the reader has, and how many of them they lose soon. */
class UserRedBeanInfoModel extends answer(
  one(
    model({
      redBeanNum: int,
      willExpireNum: int.or(0),
      willExpireDays: int.or(0),
      helpUrl: text,
    }),
  ).required,
) {}

class LogItem extends model({
  recordId: text,
  timeMonthStr: text,
  time: text.or(""),
  expiredTimeStr: text,
  num: int,
  desc: text,
}) {}
class UserRedBeanLogModel extends answer(one(model({ isLast: int, items: list(LogItem).required })).required) {}

/** Whom the reader can give beans: the book, whose `roleId` is empty or "0", or one of its characters. */
export class Target extends model({
  roleId: text.or(""),
  name: text,
  /** Points, which beans add to; with a unit it is no plain number. */
  itemPopularity: one(model({ unit: text.or(""), count: text.or("") })).required,
}) {}
export class RedbeanInfo extends model({
  /** -100: nobody is logged in. -14003: the reader has to do something first. */
  status: int,
  actionText: text,
  actionUrl: text,
  items: list(Target).required,
}) {}
class RedbeanInfoModel extends answer(one(RedbeanInfo).required) {}

/** Beans that came, and that were given. */
export const [GOT, GIVEN] = [1, 2] as const;

const BEANS = "/api/v1/redBean";
export const api = {
  getUserRedBeanInfo: () => get(`${BEANS}/getUserRedBeanInfo`, UserRedBeanInfoModel),
  getRedBeanLog: (pageIndex: number, type: typeof GOT | typeof GIVEN) =>
    get(`${BEANS}/userRedBeanLog`, UserRedBeanLogModel, { type, pageIndex, pageSize: 20 }),
  getRedBeanInfo: (bookId: string) => get(`${BEANS}/getRedBeanInfo`, RedbeanInfoModel, { bookId }),
};
