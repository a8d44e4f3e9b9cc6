/*
 * Remembers whom each user follows, in two sets: one of author ids and one of reader ids. The two
 * routes change the sets, and the exported functions read them for other features.
 */
import { type Feature, loggedIn } from "../feature.ts";
import { authors, type Person, personById } from "../library/people.ts";
import { perUser, type User } from "../users.ts";

/** The authors whom a user follows, by their ids as authors. */
export const followedAuthors = perUser(() => new Set<string>());
/** The readers whom they follow. */
const followedReaders = perUser(() => new Set<string>());

/**
 * Picks both the set and the id to use in it. A person who is also an author goes under the author
 * id, so following them from a profile or from an author page touches the same entry.
 */
const followed = (user: User, { id, authorId }: Person) =>
  authorId ? ([followedAuthors(user), authorId] as const) : ([followedReaders(user), id] as const);

export function isFollowed(user: User, person: Person) {
  const [all, id] = followed(user, person);
  return all.has(id);
}

/** Everybody whom they follow. */
export const followedPeople = (user: User) => [
  ...[...followedReaders(user)].map(personById),
  ...authors.filter(({ authorId = "" }) => followedAuthors(user).has(authorId)),
];

export default {
  "POST /api/v1/author/collectAuthor": ({ body, user }) => {
    // Only the number 1 adds; any other status removes. The id becomes a string because a Set
    // tells 7 from "7". Repeating a request changes nothing.
    followedAuthors(loggedIn(user))[body.status === 1 ? "add" : "delete"](String(body.authorId));
  },
  "POST /api/v1/homePage/focusOnUser": ({ body, user }) => {
    const [all, id] = followed(loggedIn(user), personById(String(body.userId)));
    all[body.status === 1 ? "add" : "delete"](id);
  },
} satisfies Feature;
