import { Dice } from "../dice.ts";
import { Refusal } from "../feature.ts";
import type { User } from "../users.ts";
import { type Book, bookOf, books } from "./books.ts";
import { readers } from "./people.ts";
import { remark } from "./remarks.ts";
import { groups } from "./tags.ts";

/** A collection of books that a reader has made. */
export interface BookList {
  id: string;
  name: string;
  about: string;
  owner: string;
  ownerId: string;
  books: Book[];
  /** What the owner says of a book, by its id. */
  words: Map<string, string>;
  /** From readers who are not in the app. */
  collected: number;
  /** The red beans that it has got, in the last week and in all. */
  beans: { week: number; total: number };
  /** When it was made and last changed, in milliseconds. */
  createdAt: number;
  changedAt: number;
  isBlocked?: boolean;
  /** It stands on the store's front page, and may not be changed meanwhile. */
  isRecommended?: boolean;
  notice?: string;
}

const DAY = 86_400_000;
/** The most books in a list, and the most lists of a reader. */
export const MOST_BOOKS = 300;
export const MOST_LISTS = 10;

type Sample = Pick<BookList, "name" | "about" | "books"> & Partial<BookList>;

/** A list that has been there for a while. */
function grown({ name, ...given }: Sample): BookList {
  const dice = new Dice(`book list ${name}`);
  const id = String(dice.whole(100_000, 999_999));
  const owner = dice.one(readers);
  const createdAt = Date.now() - dice.whole(2, 600) * DAY;
  const total = Math.round(90_000 * dice.roll() ** 5);
  return {
    id,
    name,
    owner: owner.name,
    ownerId: owner.id,
    words: new Map(given.books.map((book) => [book.id, dice.roll() < 0.1 ? "" : remark(dice, dice.whole(1, 6))])),
    collected: dice.whole(3, 90_000),
    beans: { week: Math.round(total * dice.roll() * 0.2), total },
    createdAt,
    changedAt: createdAt + (Date.now() - createdAt) * dice.roll(),
    ...given,
  };
}

const NAMES = ["熬夜也要看完的", "二刷三刷还想刷的", "写给新读者的"];

/** Up to three for each tag. */
const ofTags = groups.flatMap(({ tags }) =>
  tags.flatMap(({ name: tag, fits }) => {
    const all = books.filter(fits);
    if (all.length < 5) return [];
    return NAMES.slice(0, 1 + (all.length % 3)).map((start) => {
      const name = `${start}${tag}文`;
      const dice = new Dice(`books of ${name}`);
      const about = `${tag}爱好者的私藏，长期更新，欢迎补充。`;
      return grown({ name, about, books: dice.some(all, dice.whole(5, 30)) });
    });
  }),
);

const gone = books.filter(({ offSale }) => offSale);
/** The library is smaller than the longest list: some books have come out twice. */
const reissues = Array.from({ length: MOST_BOOKS }, (_, i) => String(1_000_000 + i)).map((id) => ({
  ...bookOf(id),
  id,
}));
const some = (seed: string, count: number) => new Dice(seed).some([...books, ...reissues].slice(0, MOST_BOOKS), count);
const NONE = { week: 0, total: 0 };
const keeper = readers[4];
const ofKeeper = { owner: keeper!.name, ownerId: keeper!.id };
/** The reader whom the development host logs in first. */
const own = { owner: "林小满", ownerId: "10001" };

/** Every kind that a page has to cope with. */
const special = [
  grown({
    id: "300",
    name: "三百本书的墙",
    about:
      "从第一本读到第三百本，用了七年。有的看哭过，有的看笑过，有的看完就忘了，只记得那天的风很大。书单满了，也舍不得删，每一本都替我记着一段日子。\n按读完的先后排，越往下越旧。",
    books: some("300", MOST_BOOKS),
    ...ofKeeper,
  }),
  grown({ id: "301", name: "只有一本", about: "一本就够了，真的。", books: some("one", 1), ...ofKeeper }),
  grown({
    id: "302",
    name: "还没开始",
    about: "先占个坑，周末来填。",
    books: [],
    ...ofKeeper,
    collected: 0,
    beans: { ...NONE },
  }),
  grown({ id: "303", name: "下架的回忆", about: "它们不在了，我还记得。", books: [...gone, ...some("gone", 3)] }),
  grown({ id: "304", name: "关起门来看", about: "这份书单被关了小黑屋。", books: some("blocked", 6), isBlocked: true }),
  grown({
    id: "310",
    name: "我的三百本",
    about: "满满当当，一本也加不进去了。",
    books: some("full", MOST_BOOKS),
    ...own,
  }),
  grown({
    id: "311",
    name: "藏起来的书单",
    about: "因为一句玩笑话被封了，申诉中。",
    books: some("own blocked", 4),
    isBlocked: true,
    notice: "书单因含有违规内容已被封禁，仅自己可见",
    ...own,
  }),
  grown({
    id: "312",
    name: "上了推荐位",
    about: "被编辑看见的一天，请朋友喝了奶茶。",
    books: some("recommended", 8),
    isRecommended: true,
    ...own,
  }),
  grown({ id: "313", name: "周末重读", about: "每个周末重读一本旧书。", books: some("weekend", 12), ...own }),
];

/** All there are, the newest first after those that every page has to cope with. */
export const bookLists = [...special, ...ofTags.sort((a, b) => b.createdAt - a.createdAt)];

export function bookListOf(id: string | undefined) {
  const list = bookLists.find((list) => list.id === id);
  if (!list) throw new Refusal(404, "书单不存在或已删除");
  return list;
}

/** A list that this reader may change. */
export function ownBookList({ id: ownerId }: User, id: string) {
  const list = bookListOf(id);
  if (!ownerId || list.ownerId !== ownerId) throw new Refusal(1003, "只能修改自己的书单");
  if (list.isRecommended) throw new Refusal(1004, "书单正在推荐位展示中，暂不支持修改");
  return list;
}

let lastId = 700_000;

export function foundBookList({ id: ownerId, name: owner }: User, name: string, about: string) {
  if (bookLists.filter((list) => list.ownerId === ownerId).length >= MOST_LISTS)
    throw new Refusal(1005, `最多创建${MOST_LISTS}个书单哦`);
  const list: BookList = {
    id: String(++lastId),
    name,
    about,
    owner,
    ownerId,
    books: [],
    words: new Map(),
    collected: 0,
    beans: { ...NONE },
    createdAt: Date.now(),
    changedAt: Date.now(),
  };
  bookLists.unshift(list);
  return list;
}

export function deleteBookList(user: User, id: string) {
  bookLists.splice(bookLists.indexOf(ownBookList(user, id)), 1);
}
