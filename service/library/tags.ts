import { books } from "./books.ts";
import {
  among,
  both,
  type Fits,
  isFinished,
  isFree,
  isMemberFree,
  isPublished,
  isPureLove,
  isRomance,
} from "./fits.ts";

export interface Tag {
  id: number;
  name: string;
  fits: Fits;
}

const THEMES: [id: number, name: string, fits: Fits][] = [
  [10001, "现言", among("modern_romance")],
  [10002, "古言", among("ancient_romance")],
  [10003, "幻情", among("fairy")],
  [10004, "快穿", among("game")],
  [10005, "青春", among("校园", "青春", "暗恋")],
  [10006, "悬疑", among("suspense", "悬疑")],
  [10015, "出版", isPublished],
  [10304, "言情", isRomance],
  [10305, "纯爱", isPureLove],
  [10306, "现纯", both(isPureLove, among("都市", "职场", "校园", "治愈", "电竞", "刑侦", "娱乐圈", "医疗", "日常"))],
  [10307, "古纯", both(isPureLove, among("古风", "权谋", "民国", "仙侠"))],
  [10308, "幻纯", both(isPureLove, among("奇幻", "灵异", "星际", "科幻", "无限流", "冒险"))],
  [10309, "衍生", both(isPureLove, among("强强", "欢喜冤家", "慢热"))],
  [1000, "短篇", among("short")],
  [-20000, "免费", (book) => isFree(book) || isMemberFree(book)],
  [-31001, "言情完结", both(isRomance, isFinished)],
  [-31002, "纯爱完结", both(isPureLove, isFinished)],
  [-40101, "言情袖珍", among("short")],
  [-40102, "纯爱袖珍", among("short")],
];

const GROUPS = {
  题材: "古言 现言 纯爱 悬疑 仙侠 玄幻 科幻 历史 无限流 灵异 电竞 校园 末世 星际 民国 江湖 刑侦 娱乐圈 医疗 短篇",
  情节: "破镜重圆 先婚后爱 重生 复仇 暗恋 青梅竹马 失忆 权谋 种田 系统 欢喜冤家 反转 师徒 商战 推理 冒险",
  风格: "治愈 甜宠 虐恋 轻松 搞笑 热血 群像 慢热 强强 女强 成长 救赎 遗憾 日常 爽文 美食",
  出版: "文学 古典 经典 散文 世情 志怪 乡土 戏曲 家族 都市 神魔 笔记",
};

const themes = THEMES.map(([id, name, fits]): Tag => ({ id, name, fits }));
const words = [...new Set(Object.values(GROUPS).join(" ").split(" "))];
const plain = words
  .filter((name) => !themes.some((tag) => tag.name === name))
  .map((name, i): Tag => ({ id: 10401 + i, name, fits: among(name) }));
export const tags = [...themes, ...plain];

export const tagNamed = (name: string) => tags.find((tag) => tag.name === name)!;
export const tagOf = (id: unknown) => tags.find((tag) => tag.id === Number(id));

/** The tabs of the two theme pages: the key in routes, and the number of its tag. Requests name a tab by its place from 1. */
const tab = ([name, id]: [string, number], i: number) => ({ title: tagOf(id)!.name, name, id, type: i + 1 });
export const LOVE = Object.entries({
  modernLove: 10001,
  ancientLove: 10002,
  fantasyFairy: 10003,
  fastPass: 10004,
  youth: 10005,
  suspense: 10006,
}).map(tab);
export const PURE_LOVE = Object.entries({ caxcTab: 10306, cagcTab: 10307, cahcTab: 10308, caysTab: 10309 }).map(tab);

/** The first level of the tag directory, with the tags below it. */
export const groups = Object.entries(GROUPS).map(([name, members], i) => ({
  id: i + 1,
  name,
  tags: members.split(" ").map(tagNamed),
}));

/** The record of a tag in the answers, with the cover of its most read book as its picture. */
export function tagCard({ id, name, fits }: Tag) {
  const found = books.filter(fits).sort((a, b) => b.heat - a.heat);
  return { tagId: id, tagName: name, tagImgUrl: `/pictures/1001/c_${found[0]?.id}/180`, bookNum: found.length * 137 };
}

/** The records of the tags with these names, which blanks part. */
export const tagCards = (names: string) => names.split(" ").map((name) => tagCard(tagNamed(name)));

/** The tags that a part of its books bear as well, the most frequent first. */
export function subTagsOf({ fits, name }: Tag) {
  const found = books.filter(fits);
  const count = (tag: Tag) => found.filter(tag.fits).length;
  return tags
    .filter((tag) => tag.id > 0 && tag.name !== name && count(tag) > 0 && count(tag) < found.length)
    .sort((a, b) => count(b) - count(a))
    .slice(0, 10);
}
