import { Refusal } from "./feature.ts";

export interface User {
  /** The text of the "ktguid" cookie; empty for a guest. */
  id: string;
  name: string;
  isGuest: boolean;
  /** 1: a member by the month, 2: by the year. */
  membership: 0 | 1 | 2;
  /** Coins to buy things with, but those bought on iPhones, which are counted apart. */
  balance: number;
  iosBalance: number;
  /** The frame around their head. */
  pendantUrl?: string;
}

const users = new Map<string, User>();

function add(id: string, name: string, membership: User["membership"] = 0, balance = 3000, iosBalance = 120) {
  const user: User = { id, name, isGuest: !id, membership, balance, iosBalance };
  users.set(id, user);
  return user;
}

add("", "游客", 0, 0, 0);
add("10001", "林小满");
add("10002", "月下听风", 1);
add("10003", "山有木兮", 2, 28800);
add("10004", "去年夏天");
add("10005", "旧时光", 1);
add("10006", "初来乍到");
add("10007", "三日月", 1);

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

/** What a user can spend at once: one purchase never takes from both balances. */
export const purse = ({ balance, iosBalance }: User) => Math.max(balance, iosBalance);

/** Takes coins from one of the balances, if one suffices. */
export function pay(user: User, coins: number) {
  if (purse(user) < coins) throw new Refusal(20002, "余额不足，请先充值");
  user[user.iosBalance >= coins ? "iosBalance" : "balance"] -= coins;
}
