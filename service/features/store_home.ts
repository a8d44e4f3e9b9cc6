import type { Feature } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { colours } from "../library/colours.ts";
import { among, card, choose, type Fits, isPublished, isPureLove, section } from "../library/lists.ts";
import { rankRecord } from "../library/ranks.ts";
import { type Role, roles } from "../library/roles.ts";
import { tagCard, tagNamed } from "../library/tags.ts";
import { untilMidnight } from "../library/time.ts";

const entrance = (name: string, isShowMemberSign: number, fits: Fits) => {
  const [{ id: bookId } = { id: "" }] = choose(`${name} entrance`, 1, fits);
  return { bookId, bookColor: colours.get(bookId), isShowMemberSign };
};

const best = (sex: Role["sex"]) =>
  roles
    .filter((role) => role.sex === sex)
    .map(({ id, name, bookName, hasVoice }) => ({ roleId: id, roleName: name, bookName, hasVoice }))
    .slice(0, 5);

const more = (rankId: string, title: string) => ({ title, tagId: -1, subTagId: 0, rankId, rankPeriod: 3 });

const first = () => ({
  userInfo: { isLogin: 1, isMember: 0, isShowMember: 1 },
  topAdList: ads(750, 400).slice(0, 1),
  rankEntrance: entrance("排行", 0, among("modern_romance")),
  finishedEntrance: entrance("完结", 1, ({ finished, free }) => finished && free),
  serialBookEntrance: entrance("连载", 1, ({ finished }) => !finished),
  freeEntrance: entrance("免费", 0, ({ free }) => free),
  latestActList: ads(686, 232).slice(0, 6),
  newbieRanks: {
    items: ["Popularity", "Finish_Gold", "NewBook_Ability"].map((id) => ({
      ...rankRecord(id),
      extraButtons: [more(id, "完整榜单"), more("Month_Ticket", "月票榜")],
    })),
  },
  redBooks: section("一品红文", choose("red", 12).map(card)),
  shortSelectedBooks: section(
    "短篇精选",
    choose("short", 12, among("short")).map(card),
    "更多",
    `/tag/${tagNamed("短篇").id}`,
  ),
  editorBooks: section("小编推书", choose("editor", 6, among("治愈", "群像", "慢热")).map(card), "往期"),
  roles: { title: "角色人气榜", jumpTitle: "为TA助力", roleMale: best("male"), roleFemale: best("female") },
  limitFreeBooks: {
    ...section("限时免费", choose("limit", 4, ({ free }) => free).map(card)),
    endTime: untilMidnight(),
    noFreeBooks: 0,
  },
  finishBooks: section("完结好书", choose("finish", 4, ({ finished, memberFree }) => finished && memberFree).map(card)),
  ranks: section(
    "热门榜单",
    ["Popularity", "Month_Ticket", "Donate", "Hard_Work"].map((id) => rankRecord(id, { count: 10, period: 3 })),
  ),
});

const second = () => ({
  memberGoldRankBooks: section("会员金榜", choose("gold", 4, ({ memberFree }) => memberFree).map(card)),
  adList: ads(686, 232).slice(1, 6),
  modernLoveBooks: section("现代言情", choose("modern", 5, among("modern_romance")).map(card)),
  ancientLoveBooks: section("古代言情", choose("ancient", 5, among("ancient_romance")).map(card)),
  pureLoveBooks: section("纯爱", choose("pure", 5, isPureLove).map(card)),
  fantasyFairyBooks: section("幻想仙侠", choose("fairy", 5, among("fairy")).map(card)),
  gameBooks: section("无限快穿", choose("game", 5, among("game")).map(card)),
  filmPublicationBooks: section("影视出版", choose("film", 4, isPublished).map(card)),
  fashionBooks: section("潮流", []),
  smallCrowdBooks: section("小众宝藏", choose("small", 4, among("science", "history", "suspense")).map(card)),
  tagList: section(
    "热门标签",
    "治愈 甜宠 破镜重圆 悬疑 强强 美食 权谋 先婚后爱 无限流".split(" ").map(tagNamed).map(tagCard),
  ),
  newBookReadList: {
    ...section("新书抢先读", choose("new", 10, ({ age }) => age < 90).map(card)),
    editorItems: choose("new editor", 4, ({ age }) => age < 200 && age >= 90).map(card),
  },
});

export default {
  "GET /api/v2/bookCity/index": ({ query }) => (query.scene === "2" ? second() : first()),
  "POST /api/v2/tool/setBookColor": ({ body }) => {
    for (const [i, bookId] of body.bookIds.entries()) colours.set(bookId, body.colors[i]);
  },
} satisfies Feature;
