import { Dice } from "../dice.ts";
import { type User, userOf } from "../users.ts";
import { books } from "./books.ts";
import { pendants } from "./decorations.ts";

/** Whoever writes, likes, gives and follows: readers, and the authors of the library. */
export interface Person {
  id: string;
  name: string;
  /** Of authors only. */
  authorId?: string;
  expLevel: number;
  fansLevel: number;
  membership: 0 | 1 | 2;
  pendantUrl?: string;
}

const NAMES =
  `满天星 半糖去冰 山雨欲来 今天也要早睡 阿柚 白茶清欢 追更人 一页书 南风知意 书虫本虫 月下独酌 麦田 三更灯火 雨打芭蕉
不吃香菜 云边小卖部 檐下猫 青梅煮酒 好困啊 橘子汽水 晚来天欲雪 第七次熬夜 一只鹤 春和景明 山月不知 薄荷糖 夜航船 且听风吟 柿子饼
作者快更新 花椒 读到天亮 小螃蟹 旧时茉莉 江上数峰青 吃瓜群众甲 十二点睡 落日飞车 半亩方塘`
    .split(/\s+/)
    .filter(Boolean);

function person(name: string, id: string, authorId?: string): Person {
  const dice = new Dice(`person ${name}`);
  return {
    id,
    name,
    authorId,
    expLevel: authorId ? 0 : dice.whole(0, 30),
    fansLevel: authorId ? 0 : dice.whole(0, 12),
    membership: dice.one([0, 0, 0, 1, 2] as const),
    pendantUrl: dice.roll() < 0.25 ? dice.one(pendants).imgUrl : undefined,
  };
}

export const readers = NAMES.map((name, i) => person(name, String(20_001 + i)));

const byAuthor = new Map(
  books.map(({ author, authorId }) => [author, person(author, `3${authorId % 10_000_000n}`, String(authorId))]),
);
export const authors = [...byAuthor.values()];
export const authorOf = (name: string) => byAuthor.get(name)!;

/** The reader who uses the app, as others see them. */
export const personOf = (user: User): Person => ({
  ...person(user.name, user.id),
  membership: user.membership,
  get pendantUrl() {
    return user.pendantUrl; // also on what they have written before
  },
});

const known = new Map([...readers, ...authors].map((person) => [person.id, person]));
/** Somebody of this id, also when nobody has it. */
export const personById = (id: string) => known.get(id) ?? personOf(userOf(id));

/** How answers describe who wrote something. */
export const personCard = ({ id, name, authorId, expLevel, fansLevel, membership, pendantUrl }: Person) => ({
  userId: id,
  nickName: name,
  avatar: `/pictures/avatar/${name}`,
  pendantUrl,
  expLevel,
  fansLevel,
  memberType: membership ? 3 : 0,
  isYearMember: membership === 2 ? 1 : 0,
  isAuthor: authorId ? 1 : 0,
  authorId,
});
