import { type Feature, loggedIn, paged } from "../feature.ts";
import { endContract, grant, infoOf, products, receive, recordsOf } from "../library/coin_package.ts";
import { userOf } from "../users.ts";

/** The coin package: a month of coins, some at once and some every day. */
export default {
  "GET /api/v1/welfareMemberShip/index": ({ user }) => infoOf(user),
  "GET /api/v1/welfareMemberShip/record": ({ query, user }) => paged(recordsOf(loggedIn(user)), query),
  "GET /dev/package/products": () => products,
  /** What the app does: it sells the package, fetches the day's coins, and ends a contract. */
  "POST /dev/package/paid": ({ body }) => grant(userOf(body.user), body.productId, body.withContract),
  "POST /dev/package/receive": ({ body }) => receive(userOf(body.user)),
  "POST /dev/package/contract/end": ({ body }) => endContract(userOf(body.user)),
} satisfies Feature;
