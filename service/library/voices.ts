/** What characters say, with how long it takes them in seconds. The files lie in `voices/`, made by `node service/speak_voices.mjs`. */
export const voices = [
  { name: "lantern", text: "夜深了，我送你回家。", sex: "male", seconds: 3 },
  { name: "umbrella", text: "下雨了，伞给你，我跑得快。", sex: "male", seconds: 3 },
  { name: "road", text: "路上小心，早些回来。", sex: "male", seconds: 3 },
  { name: "soup", text: "先喝汤，再说正事。", sex: "female", seconds: 3 },
  { name: "letter", text: "你的信，我每一封都留着。", sex: "female", seconds: 3 },
  { name: "wager", text: "敢不敢和我打个赌？", sex: "female", seconds: 2 },
] as const;
