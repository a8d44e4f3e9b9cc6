import { type Feature, loggedIn } from "../feature.ts";
import { beans, giveBeans } from "../library/red_beans.ts";

/** Red beans, which readers give to books and characters. */
export default {
  "GET /api/v1/redBean/getUserRedBeanCount": ({ user }) => ({
    account: beans(loggedIn(user)).account,
    convert: { count: 1, popularity: 1 },
  }),
  "POST /api/v1/redBean/useRedBean": ({ user, body }) => giveBeans(user, body.count),
} satisfies Feature;
