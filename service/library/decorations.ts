import { Dice } from "../dice.ts";
import { backgroundNames, pendantNames } from "../drawing/decoration.ts";

/** The image cloud's name has to be in the address of a decoration's picture. */
export const CLOUD = "/pictures/img.velt.example";

export type Kind = "pendant" | "background" | "theme" | "bgc";

/** How an item can be had. "over": the activity that gave it has ended, "soon": it is still to begin. */
type Way = "free" | "coins" | "members" | "yearly" | "activity" | "soon" | "over";

export interface Decoration {
  id: string;
  name: string;
  imgUrl: string;
  desc: string;
  kind: Kind;
  way: Way;
  /** As the app numbers the ways, for each kind in its own manner. */
  type: number;
  /** Coins for a month. */
  price: number;
}

const WORN = { free: 1, coins: 0, members: 3, yearly: 4, activity: 2, soon: 2, over: 2 };
const TYPES: Record<Kind, Record<Way, number>> = {
  pendant: WORN,
  bgc: WORN,
  theme: { free: 0, coins: 0, members: 3, yearly: 4, activity: 1, soon: 1, over: 1 },
  background: { free: 0, coins: 0, members: 2, yearly: 3, activity: 4, soon: 4, over: 4 },
};

/** One that most readers have to buy coins for first. */
const PRECIOUS = "星河万里";

const make = (kind: Kind, folder: string, id: string, name: string, desc: string, way: Way): Decoration => ({
  id,
  name,
  imgUrl: `${CLOUD}/${folder}/${name}`,
  desc,
  kind,
  way,
  type: TYPES[kind][way],
  price: name === PRECIOUS ? 620 : new Dice(`${kind} ${name}`).one([60, 90, 120, 180, 300]),
});

/** What readers wear: the first few are everybody's, the last come with the yearly card. */
const worn = (kind: Kind, folder: string, from: number, ways: string) => (name: string, i: number) =>
  make(kind, folder, String(from + i), name, name, (ways.split(" ")[i] ?? "yearly") as Way);
export const backgrounds = backgroundNames.map(
  worn("bgc", "bgc", 401, "free free coins coins members members members activity yearly yearly"),
);
export const pendants = pendantNames.map(
  worn("pendant", "frame", 101, "free coins coins coins yearly coins members members coins coins activity soon over"),
);

export interface Paper extends Decoration {
  /** The scene that shines through, and the colours of paper and letters. */
  scene: string;
  paper: string;
  ink: string;
  isDark: boolean;
}

/** To read on: name|word|how|scene|paper|letters, and "dark" for the night. */
const PAPERS = `
旧信笺|每一页都像写给你的|coins|window|#f6ecd8|#4b3a2a
春山可望|淡淡的青，护眼耐看|coins|mountains|#eaf1ea|#2f4038
荷塘听雨|雨点落在字缝里|members|rain|#e4eef0|#2b3f46
落花人独立|一枝斜过页边|coins|blossom|#fbeef0|#4e2f38
竹影扫阶|风一过，满纸清凉|members|bamboo|#edf3e2|#33402a
海边午后|读到第三章，潮水刚好退去|yearly|waves|#e6f1f8|#27404f
长夜有灯|夜里读书不刺眼|coins|moon|#10182b|#a9b6d3|dark
星海无声|把故事读给星星听|activity|planet|#151226|#b3a9d6|dark
`;

export const papers = PAPERS.trim()
  .split("\n")
  .map((line, i): Paper => {
    const [name = "", desc = "", way, scene = "", paper = "", ink = "", dark] = line.split("|");
    const item = make("background", "paper", String(601 + i), name, desc, way as Way);
    return { ...item, scene, paper, ink, isDark: dark === "dark" };
  });

export interface Skin extends Decoration {
  scene: string;
  /** The colours of pages and cards, of buttons, and of letters. */
  page: string;
  card: string;
  main: string;
  soft: string;
  ink: string;
  isDark: boolean;
}

/** Whole looks of the app: name|word|how|scene|page|card|button|button's other end|letters, and "dark" for the night. */
const SKINS = `
海盐汽水|冒着小气泡的蓝|coins|bubbles|#f7fcff|#e6f3fb|#2f8fd0|#7cc8f0|#16313f
梅子熟了|酸酸甜甜，正是读书天|coins|blossom|#fffafa|#fbecef|#c9486f|#e58aa6|#3a2129
竹里馆|独坐幽篁，一卷在手|members|bamboo|#fafdf7|#edf4e5|#5b8f4b|#9cc47f|#23301d
落日橘子|把黄昏留在书架上|coins|city|#fffaf5|#fdeedd|#e2742f|#f5ac6b|#3b2415
长安灯火|满城灯火，为你而明|yearly|lanterns|#fff9f4|#f9e8dc|#b8402f|#e08a5f|#3a1a12
星河长夜|夜里也有自己的光|coins|planet|#14152a|#212340|#8d7bf0|#b9a8ff|#eceaff|dark
雾港|灯塔还亮着|members|waves|#101d24|#1b2d36|#4fb0b8|#8bd6d3|#e2f1f2|dark
元宵集|限时上新，猜灯谜得主题|soon|palace|#fffaf6|#fbeae2|#c63d4b|#f08d7a|#3d1a1c
`;

export const skins = SKINS.trim()
  .split("\n")
  .map((line, i): Skin => {
    const [name = "", desc = "", way, scene = "", page = "", card = "", main = "", soft = "", ink = "", dark] =
      line.split("|");
    const item = make("theme", "theme", String(801 + i), name, desc, way as Way);
    return { ...item, scene, page, card, main, soft, ink, isDark: dark === "dark" };
  });

/** The looks that the app comes with, for the pictures in which they show themselves. */
export const defaultSkins: Record<string, Skin> = {
  day: {
    ...skins[0]!,
    name: "day",
    scene: "blossom",
    page: "#ffffff",
    card: "#f7f6f7",
    main: "#ff6188",
    soft: "#ff98c2",
    ink: "#111111",
  },
  dark: {
    ...skins[5]!,
    name: "dark",
    scene: "moon",
    page: "#1a1718",
    card: "#332d2f",
    main: "#ff6188",
    soft: "#ff98c2",
    ink: "#ffffff",
  },
};

/** Everything that the shop sells, gives away or has given away. */
export const decorations: readonly Decoration[] = [...pendants, ...papers, ...skins, ...backgrounds];

/** The background that a reader puts behind all comments, if any. */
export function favouriteBackground(name: string) {
  const dice = new Dice(`background ${name}`);
  return dice.roll() < 0.2 ? dice.one(backgrounds).id : undefined;
}
