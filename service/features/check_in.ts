import type { Feature } from "../feature.ts";
import { today } from "../library/day.ts";
import { perUser, type User, userOf } from "../users.ts";

const checkIns = perUser(() => ({ last: 0 }));

export const hasCheckedIn = (user: User) => checkIns(user).last === today();

export default {
  /** A reader has checked in, which they do in the app. */
  "POST /dev/checkIn": ({ body }) => {
    checkIns(userOf(body.user)).last = today();
  },
} satisfies Feature;
