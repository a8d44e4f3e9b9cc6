/*
 * Sells books for coins and lets a development route fill up a balance. The price comes from
 * coins, and what a user owns from bought, a set that the buying route adds to.
 */
import { type Feature, loggedIn, Refusal } from "../feature.ts";
import { bookOf } from "../library/books.ts";
import { bought, coins } from "../library/prices.ts";
import { pay, purse, userOf } from "../users.ts";

export default {
  "GET /api/v2/bookCity/getDiscountBookInfo": ({ query, user }) => ({
    bookPrice: coins(bookOf(query.bookId!)),
    balance: purse(user),
  }),
  "POST /api/v2/bookCity/buyDiscountBook": ({ body, user }) => {
    const price = coins(bookOf(body.bookId));
    const owned = bought(loggedIn(user));
    // Tested before paying, so a second purchase costs nothing. The book is added only after pay,
    // so a payment that throws leaves it unowned.
    if (owned.has(body.bookId)) throw new Refusal(20001, "已经购买过这本书了");
    pay(user, price);
    owned.add(body.bookId);
    return Response.json({ code: 0, msg: "购买成功，开始阅读吧" });
  },
  /** What the app does once a payment has gone through. */
  "POST /dev/recharge": ({ body }) => {
    const user = userOf(body.user);
    // Written as "not above 0" so that a missing amount is refused too: undefined > 0 is false,
    // just as undefined <= 0 is.
    if (user.isGuest || !(body.coins > 0)) throw new Refusal(400, "a user, and coins");
    user[body.isIos ? "iosBalance" : "balance"] += body.coins;
  },
} satisfies Feature;
