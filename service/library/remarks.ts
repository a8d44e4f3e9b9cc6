import type { Dice } from "../dice.ts";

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

const EMOJI = ["1f600", "1f62d", "1f60d", "1f923", "1f495", "1f44d-1f3fc", "1f4af"];

/** What a reader may say, in up to so many sentences. */
export const remark = (dice: Dice, longest = 3) => dice.some(REMARKS, dice.whole(1, longest)).join("");

/** What somebody says who can't stop, in so many characters. */
export const longText = (length: number) =>
  REMARKS.join("")
    .repeat(length / 100)
    .slice(0, length);

/** A text as the service keeps it: a list of runs. Some end in a picture of the app's own. */
export function richText(text: string, dice?: Dice) {
  const emoji = dice && dice.roll() < 0.2 ? `[emoji=${dice.one(EMOJI)}]` : "";
  return JSON.stringify([{ type: 1, context: text + emoji, extend: {} }]);
}
