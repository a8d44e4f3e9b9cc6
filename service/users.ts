export interface User {
  /** The text of the "ktguid" cookie; empty for a guest. */
  id: string;
  name: string;
  isGuest: boolean;
  /** 1: a member by the month, 2: by the year. */
  membership: 0 | 1 | 2;
  /** Coins to buy books with. */
  balance: number;
}

const users = new Map<string, User>();

function add(id: string, name: string, membership: User["membership"] = 0, balance = 3000) {
  const user = { id, name, isGuest: !id, membership, balance };
  users.set(id, user);
  return user;
}

add("", "游客", 0, 0);
add("10001", "林小满");
add("10002", "月下听风", 1);
add("10003", "山有木兮", 2, 28800);

/** The user with this id as the service remembers them; an id that it meets for the first time is a new reader. */
export function userOf(ktguid = "") {
  const id = /^[1-9]\d*$/.test(ktguid) ? ktguid : "";
  return users.get(id) ?? add(id, `书友${id.slice(-4)}`);
}

/** Something that the service remembers for each user, such as their likes: `const likes = perUser(() => new Set<string>())`. */
export function perUser<T>(make: (user: User) => T) {
  const kept = new Map<string, T>();
  return (user: User) => {
    if (!kept.has(user.id)) kept.set(user.id, make(user));
    return kept.get(user.id)!;
  };
}
