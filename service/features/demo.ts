import { Dice } from "../dice.ts";
import { type Feature, paged, Refusal } from "../feature.ts";
import { ads } from "../library/ads.ts";
import { books } from "../library/books.ts";
import { card } from "../library/lists.ts";

const NAMES = "林小满 半糖去冰 山有木兮 今天也要早睡 阿柚 白茶清欢 追更人 一页书 南风知意 书虫本虫 月下独酌 麦田".split(
  " ",
);

const REMARKS = `
熬夜看完了，眼睛肿成核桃也值得。
作者大大今天更新了吗？没有。那明天呢？也没有。
这一章的伏笔埋得太深，我翻回第三章才看懂灯笼为什么是灭的。
女主终于不恋爱脑了，放鞭炮！
求求了，给配角一个好结局吧，他真的太苦了。
文笔是真的好，像在喝一杯放凉了的茉莉花茶，淡淡的，后劲却很大。
刚入坑，请问现在逃跑还来得及吗？
我妈问我为什么跪着看手机，我说因为作者写得太好了。
第二遍看才发现，他每次说谎都会先摸一下袖口。
这段对话我可以背下来。
从地铁第一站看到最后一站，坐过了，打车回来的，还是觉得赚了。
前面慢热，大家一定要坚持到第二十章，之后就停不下来了。
评论区的各位，别剧透，孩子还小。
原来最温柔的告白，是“路上小心”。
`
  .trim()
  .split("\n");

const remarkOf = (dice: Dice, longest: number) => dice.some(REMARKS, dice.whole(1, longest)).join("");

/** As uneven as comments are: from one line to a dozen, with up to three replies. */
const comments = Array.from({ length: 2000 }, (_, i) => {
  const dice = new Dice(`comment ${i}`);
  const name = dice.one(NAMES);
  return {
    id: i + 1,
    name,
    avatarUrl: `/pictures/avatar/${name}`,
    text: remarkOf(dice, dice.roll() < 0.2 ? 10 : 3),
    likes: dice.whole(0, 999),
    replies: Array.from({ length: dice.whole(-3, 3) < 1 ? 0 : dice.whole(1, 3) }, () => ({
      name: dice.one(NAMES),
      text: remarkOf(dice, 1),
    })),
  };
});

const BOOK_LISTS = [
  [
    "睡前读两章，第二天嘴角还是弯的",
    "都是慢慢靠近的故事，没有误会连环套，也没有催泪弹。适合关了灯，把屏幕调暗，一章接一章地看。",
  ],
  ["古言白月光", "写风雪夜归人，也写灯下补衣裳。"],
  ["通宵预警", "看之前先把闹钟定好。"],
];

const bookLists = BOOK_LISTS.map(([bookListName, recommendation], i) => {
  const dice = new Dice(bookListName!);
  return {
    id: 1092 + i,
    bookListName,
    recommendation,
    ownerName: i ? dice.one(NAMES) : "一位名字长得让人想给她单独开一行的书友小姐姐",
    bookCount: dice.whole(3, 60),
    collectCountStr: "1.2万",
    commentCount: dice.whole(0, 300),
    redBean: { count: String(dice.whole(1, 900)), unit: "" },
    updateTime: "2026-12-30更新",
    coverBookIdList: dice.some(books, 5 - 2 * i).map(({ id }) => id),
  };
});

/** For the gallery of components. */
export default {
  "GET /api/v1/demo/comments": ({ query }) => paged(comments, query),
  "GET /api/v1/demo/empty": () => ({ isLast: 1, items: [] }),
  "GET /api/v1/demo/failing": () => {
    throw new Refusal(1001, "服务开小差了，请稍后再试");
  },
  "GET /api/v1/demo/books": () => books.slice(0, 100).map((book, i) => ({ ...card(book), rankNum: i + 1 })),
  "GET /api/v1/demo/bookLists": () => bookLists,
  "GET /api/v1/demo/ads": () => ads(686, 232),
} satisfies Feature;
