/*
 * Answers for reading on credit: the state of a reader's contract, the reward for opening it, and
 * the records of spending and repayment. The state lives in credits for each user, where the dev
 * route opens or closes the contract. The two records are made up the same for all readers.
 */
import { type Feature, loggedIn, paged, Refusal } from "../feature.ts";
import { books } from "../library/books.ts";
import { stampOf } from "../library/day.ts";
import { day } from "../library/lists.ts";
import { perUser, userOf } from "../users.ts";

const DAY = 86_400_000;
const LINE = 5000;
/**
 * Reader 10002 begins with an open contract and 1280 used; the others begin without one.
 */
const credits = perUser(({ id }) => ({ isOpen: id === "10002", used: id === "10002" ? 1280 : 0, collected: false }));

/**
 * Built once when the module loads, so its times do not move on, and at least 24 books must exist.
 * Amounts run 40, 46, 52, 58, 64 and then repeat.
 */
const spent = Array.from({ length: 24 }, (_, i) => ({
  ...{
    orderId: "A1",
    amount: 40 + (i % 5) * 6,
    memo: `订阅《${books[i]!.name}》`,
    time: stampOf(Date.now() - (i + 1) * DAY),
  },
}));

export default {
  "GET /api/v1/creditRead/index": ({ user }) => {
    const { isOpen, used, collected } = credits(loggedIn(user));
    // Amounts are in hundredths of the money shown: 1280 used gives "12.80" to deduct and, with an
    // open contract, 5000 - 1280 = 3720 left.
    return {
      creditInfo: {
        ...{ contractStatus: isOpen ? 1 : 0, debtStatus: 0, contractCode: `credit-${user.id}`, orderId: "A1" },
        ...{ totalAmount: LINE, balanceAmount: isOpen ? LINE - used : 0, usedAmount: used },
        ...{
          expiredTime: stampOf(Date.now() + 30 * DAY).slice(0, 10),
          deductMoney: (used / 100).toFixed(2),
          deductMsg: "每月10日自动还款",
        },
      },
      missionInfo: {
        items: [
          { id: "m1", type: 1, status: collected ? 2 : 1, name: "首次开通奖励", desc: "墨柚币", count: "200" },
          { id: "m2", type: 2, status: 0, name: "首次还款奖励", desc: "墨柚币", count: "100" },
        ],
      },
      productInfo: {
        channelList: [
          {
            ...{ channelId: 80, channelType: 2 },
            items: [{ amount: "50.00", productId: "credit.5000", productType: 9, ktAmount: LINE }],
          },
        ],
      },
    };
  },
  "POST /api/v1/creditRead/receive": ({ query, user }) => {
    const credit = credits(loggedIn(user));
    // Only m1 can be fetched, and once; the flag also turns its status in the index from 1 to 2.
    if (credit.collected || query.id !== "m1") throw new Refusal(-45010, "没有可以领取的奖励");
    credit.collected = true;
    user.balance += 200;
    return { rewards: [{ type: 1, number: 200 }] };
  },
  "GET /api/v1/creditRead/orderDetail": ({ query, user }) => {
    loggedIn(user);
    return { ...paged(spent, query), totalAmount: 1280 };
  },
  "GET /api/v1/creditRead/cashRecord": ({ query, user }) => {
    loggedIn(user);
    const items = Array.from({ length: 5 }, (_, i) => ({
      ...{ orderId: `A${i + 1}`, time: `${day(i * 30)} 08:00`, channelId: 80, money: `${12 + i}.80`, desc: "自动还款" },
    }));
    return paged(items, query);
  },
  /** What the app does once a contract has been made or ended. */
  "POST /dev/credit": ({ body }) => {
    credits(userOf(body.user)).isOpen = body.isOpen;
  },
} satisfies Feature;
