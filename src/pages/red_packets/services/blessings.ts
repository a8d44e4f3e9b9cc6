/**
 * Draws a greeting at random or steps to the next; an unknown one leads to the first.
 */
const BLESSINGS = [
  "请多多支持！",
  "给作者大大疯狂打call",
  "红包发得好，章节更新早",
  "红包发得勤，追更不会停",
  "有钱就是任性",
  "大小红包都是爱",
];

export const anyBlessing = () => BLESSINGS[Math.trunc(Math.random() * BLESSINGS.length)]!;

export const nextBlessing = (blessing: string) => BLESSINGS[(BLESSINGS.indexOf(blessing) + 1) % BLESSINGS.length]!;
