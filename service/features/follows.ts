import { type Feature, loggedIn } from "../feature.ts";
import { perUser } from "../users.ts";

/** The authors whom a user follows. */
export const followedAuthors = perUser(() => new Set<string>());

export default {
  "POST /api/v1/author/collectAuthor": ({ body, user }) => {
    followedAuthors(loggedIn(user))[body.status === 1 ? "add" : "delete"](String(body.authorId));
  },
} satisfies Feature;
