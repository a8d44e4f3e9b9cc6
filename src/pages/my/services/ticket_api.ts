import { get } from "#core/http/http.ts";
import { answer, int, list, model, one, text } from "#core/model/decode.ts";

const count = int.or(0);

/** The month's tickets, and how far the next ones are. Amounts are coins; those that are missing reach 0. */
export class MonthTicket extends model({
  monthTicketNum: count,
  monthTicketNumALL: count,
  baseMticketAmount: count,
  baseMticketAmountALL: count,
  baseMticketNum: count,
  moreMticketAmount: count,
  moreMticketAmountALL: count,
  vipLevel: count,
  isYearMember: count,
  /** The rules as the service words them. */
  subscriptionDescription: text,
  donateDescription: text,
}) {}
class MonthTicketInfoModel extends answer(one(model({ ticket: one(MonthTicket).required })).required) {}

class TicketLog extends model({ num: text.or(""), time: text, timeMonthStr: text, desc: text }) {}
class MonthTicketLogModel extends answer(one(model({ isLast: int, items: list(TicketLog).required })).required) {}

/** Tickets that came, and that were given to books. */
export const [GOT, VOTED] = [1, 2] as const;
export const api = {
  getMonthTicketInfo: () => get("/api/v1/user/monthTicketInfo", MonthTicketInfoModel),
  getMonthTicketLog: (pageIndex: number, type: typeof GOT | typeof VOTED) =>
    get("/api/v1/user/monthTicketLog", MonthTicketLogModel, { type, pageIndex, pageSize: 20 }),
};
