/*
 * Builds the home page of the store in two scenes, picked by the query, and records book colours.
 * Sections are mostly filled by `chosen` with a title, a count and a filter. The scenes are
 * functions, so choices and countdowns are worked out for each request, and a colour that was
 * posted shows in the entrances of the next answer.
 */
import type { Feature } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { colours } from "../library/colours.ts";
import {
  among,
  both,
  type Fits,
  isFinished,
  isFree,
  isMemberFree,
  isNew,
  isPublished,
  isPureLove,
  isSerial,
} from "../library/fits.ts";
import { card, choose, chosen, section } from "../library/lists.ts";
import { rankRecord } from "../library/ranks.ts";
import { type Role, roles } from "../library/roles.ts";
import { tagCards, tagNamed } from "../library/tags.ts";
import { untilMidnight } from "../library/time.ts";

/**
 * When no book fits, the default in the pattern supplies a blank id, so the entrance is still sent
 * instead of failing.
 */
const entrance = (name: string, isShowMemberSign: number, fits: Fits) => {
  const [{ id: bookId } = { id: "" }] = choose(`${name} entrance`, 1, fits);
  return { bookId, bookColor: colours.get(bookId), isShowMemberSign };
};

/**
 * Takes the first five of one sex in the order of `roles`; nothing is sorted here, so that order
 * decides who is shown.
 */
const best = (sex: Role["sex"]) =>
  roles
    .filter((role) => role.sex === sex)
    .map(({ id, name, bookName, hasVoice }) => ({ roleId: id, roleName: name, bookName, hasVoice }))
    .slice(0, 5);

/**
 * Opens a whole rank with period 3 and no particular tag.
 */
const button = (rankId: string, title: string) => ({ title, tagId: -1, subTagId: 0, rankId, rankPeriod: 3 });

/**
 * `tagNamed` has to find 短篇, because its id goes into a link; renaming that tag would break this
 * scene.
 */
const first = () => ({
  topAdList: ads(750, 400).slice(0, 1),
  rankEntrance: entrance("排行", 0, among("modern_romance")),
  finishedEntrance: entrance("完结", 1, both(isFinished, isMemberFree)),
  serialBookEntrance: entrance("连载", 1, isSerial),
  freeEntrance: entrance("免费", 0, isFree),
  latestActList: ads(686, 232).slice(0, 6),
  newbieRanks: {
    items: ["Popularity", "Finish_Gold", "NewBook_Ability"].map((id) => ({
      ...rankRecord(id),
      extraButtons: [button(id, "完整榜单"), button("Month_Ticket", "月票榜")],
    })),
  },
  redBooks: chosen("一品红文", 12),
  shortSelectedBooks: chosen("短篇精选", 12, among("short"), "更多", `/tag/${tagNamed("短篇").id}`),
  editorBooks: chosen("小编推书", 6, both(among("治愈", "群像", "慢热"), isNew), "往期"),
  roles: { title: "角色人气榜", jumpTitle: "为TA助力", roleMale: best("male"), roleFemale: best("female") },
  limitFreeBooks: { ...chosen("限时免费", 4, isFree), endTime: untilMidnight(), noFreeBooks: 0 },
  finishBooks: chosen("完结好书", 4, both(isFinished, isMemberFree)),
  ranks: section(
    "热门榜单",
    ["Popularity", "Month_Ticket", "Donate", "Hard_Work"].map((id) => rankRecord(id, { count: 10, period: 3 })),
  ),
});

/**
 * Leaves out the first of these banners, but the next five are also among the six that the first
 * scene shows. `editorItems` joins the new books as a separate choice, so a book may stand in
 * both.
 */
const second = () => ({
  memberGoldRankBooks: chosen("会员金榜", 4, isMemberFree),
  adList: ads(686, 232).slice(1, 6),
  modernLoveBooks: chosen("现代言情", 5, among("modern_romance")),
  ancientLoveBooks: chosen("古代言情", 5, among("ancient_romance")),
  pureLoveBooks: chosen("纯爱", 5, isPureLove),
  fantasyFairyBooks: chosen("幻想仙侠", 5, among("fairy")),
  gameBooks: chosen("无限快穿", 5, among("game")),
  filmPublicationBooks: chosen("影视出版", 4, isPublished),
  fashionBooks: section("潮流", []), // nothing chosen this week
  smallCrowdBooks: chosen("小众宝藏", 4, among("science", "history", "suspense")),
  tagList: section("热门标签", tagCards("治愈 甜宠 破镜重圆 悬疑 强强 美食 权谋 先婚后爱 无限流")),
  newBookReadList: { ...chosen("新书抢先读", 10, isNew), editorItems: choose("新书主编推荐", 4, isSerial).map(card) },
});

export default {
  "GET /api/v2/bookCity/index": ({ query }) => (query.scene === "2" ? second() : first()),
  "POST /api/v2/tool/setBookColor": ({ body }) => {
    // Ids and colours are paired by position: the second id gets the second colour. No user is
    // part of the key, so a colour set by one reader is seen by all.
    for (const [i, bookId] of body.bookIds.entries()) colours.set(bookId, body.colors[i]);
  },
} satisfies Feature;
