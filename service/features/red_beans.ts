import { type Feature, loggedIn, Refusal } from "../feature.ts";
import { perUser } from "../users.ts";

const beans = perUser(() => ({ account: 36 }));

/** Red beans, which readers give to books and characters. */
export default {
  "GET /api/v1/redBean/getUserRedBeanCount": ({ user }) => ({
    account: beans(loggedIn(user)).account,
    convert: { count: 1, popularity: 1 },
  }),
  "POST /api/v1/redBean/useRedBean": ({ user, body }) => {
    const own = beans(loggedIn(user));
    if (!(body.count > 0 && body.count <= own.account)) throw new Refusal(-31001, "红豆不足");
    own.account -= body.count;
  },
} satisfies Feature;
