import { type Feature, loggedIn, Refusal } from "../feature.ts";
import { bookOf } from "../library/books.ts";
import { bought, coins } from "../library/prices.ts";

export default {
  "GET /api/v2/bookCity/getDiscountBookInfo": ({ query, user }) => ({
    bookPrice: coins(bookOf(query.bookId!)),
    balance: user.balance,
  }),
  "POST /api/v2/bookCity/buyDiscountBook": ({ body, user }) => {
    const price = coins(bookOf(body.bookId));
    const owned = bought(loggedIn(user));
    if (owned.has(body.bookId)) throw new Refusal(20001, "已经购买过这本书了");
    if (user.balance < price) throw new Refusal(20002, "余额不足，请先充值");
    user.balance -= price;
    owned.add(body.bookId);
    return Response.json({ code: 0, msg: "购买成功，开始阅读吧" });
  },
} satisfies Feature;
