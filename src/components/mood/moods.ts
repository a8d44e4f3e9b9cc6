export type MoodId = 1 | 2 | 3 | 4 | 5 | 6;

interface Mood {
  id: MoodId;
  title: string;
  /** What its pictures are named by. */
  name: string;
}

/** What a reader can feel at a paragraph, as the bar there has it from left to right. */
export const moods: readonly Mood[] = [
  { id: 1, title: "啪啪啪", name: "papapa" },
  { id: 2, title: "哈哈哈", name: "hahaha" },
  { id: 3, title: "甜滋滋", name: "sweet" },
  { id: 4, title: "嘤嘤嘤", name: "cry" },
  { id: 5, title: "惊了", name: "amazed" },
  { id: 6, title: "方了", name: "flurried" },
];

export const isMood = (id: number | undefined): id is MoodId => moods.some((mood) => mood.id === id);

/** The still picture, the moving one, and the two that only those see who keep pressing. */
export const picturesOf = ({ name }: Mood) => ({
  still: `resources/imgs/emotion-${name}.png`,
  moving: `resources/imgs/emotion_${name}.webp`,
  surprises: [`resources/imgs/emotion_${name}_egg1.png`, `resources/imgs/emotion_${name}_egg2.png`] as const,
});
