/*
 * Turns a theme into what the shop and the app need: preview pictures as SVG text, tab graphics,
 * and a package of colours and picture addresses. For a preview, drawSkin makes a Screen, lets the
 * matching entry of draws fill it, and adds the tab bar last so that it covers content running too
 * low. Screen holds the pen and the skin, and its methods append to that one pen, so call order is
 * paint order. Scenes from the cover painter serve as backdrops, faded into the page colour.
 */
import { readFileSync } from "node:fs";
import { Dice } from "../dice.ts";
import { books } from "../library/books.ts";
import type { Skin } from "../library/decorations.ts";
import { paintedCover } from "./cover.ts";
import { Pen } from "./pen.ts";
import { scenes } from "./scenes.ts";
import { FACES } from "./title.ts";

const [WIDTH, HEIGHT] = [311, 553];
/**
 * Runs parallel to SCREENS: the index of a screen's name is the index of its tab, so both lists
 * must keep the same order.
 */
const TABS = ["书架", "书城", "福利", "我的"];
const SCREENS = ["shelf", "store", "welfare", "my"];

/** One screen of the app in the colours of a theme. */
class Screen {
  readonly pen: Pen;
  readonly skin: Skin;

  constructor(skin: Skin) {
    this.skin = skin;
    this.pen = new Pen(WIDTH, HEIGHT, new Dice(`skin ${skin.name}`));
  }

  /**
   * The y is the baseline of the words, not their top. The paint falls back to the skin's ink, and
   * more takes further SVG attributes as text.
   */
  text(words: string, x: number, y: number, size: number, { paint = this.skin.ink, more = "" } = {}) {
    this.pen.mark(
      `<text x="${x}" y="${y}" font-size="${size}" fill="${paint}" font-family="${FACES.hei}" ${more}>${words}</text>`,
    );
  }

  /**
   * A margin of 14 on both sides leaves a card 283 wide.
   */
  card(y: number, height: number, paint = this.skin.card) {
    this.pen.box(14, y, WIDTH - 28, height, paint, 'rx="8"');
  }

  /**
   * The box may name the gradient before it is defined, as SVG resolves references over the whole
   * document. The caption is anchored at its middle, so x + width / 2 centres it whatever its
   * length.
   */
  button(words: string, x: number, y: number, width = 58) {
    const { main, soft } = this.skin;
    this.pen.box(x, y, width, 22, `url(#${this.pen.prefix}main)`, 'rx="11"');
    this.pen.mark(
      `<linearGradient id="${this.pen.prefix}main"><stop stop-color="${soft}"/><stop offset="1" stop-color="${main}"/></linearGradient>`,
    );
    this.text(words, x + width / 2, y + 15.5, 10.5, { paint: "#fff", more: 'text-anchor="middle"' });
  }

  /**
   * Takes every seventh book, so the list must reach index * 7. The store goes up to index 12,
   * which is book 84. The height follows from a 3 to 4 shape: a width of 48 gives 64.
   */
  cover(index: number, x: number, y: number, width: number) {
    const bytes = paintedCover(books[index * 7]!)?.toString("base64");
    this.pen.mark(
      `<image x="${x}" y="${y}" width="${width}" height="${(width * 4) / 3}" href="data:image/webp;base64,${bytes}"/>`,
    );
  }

  /** The scene of the theme, fading into the page. */
  top(height: number) {
    const { pen, skin } = this;
    // The scene gets a pen of its own, as high as the header, so its shares of h refer to the
    // header and not the screen. The prefix t keeps its ids apart from those of the outer drawing.
    const scene = new Pen(WIDTH, height, new Dice(skin.name), "t");
    scenes[skin.scene]!(scene);
    const veil = skin.isDark ? "00" : "a0"; // words stand on it
    // The veil is clear on dark skins and about 63% on light ones (a0 is 160 of 255), then ends in
    // the solid page colour.
    scene.fill(scene.fade(`${skin.page}${veil}`, `${skin.page}${veil}`, skin.page));
    // The page goes down before the scene is set in. The strip of 2 units then straddles the
    // scene's lower edge and hides the seam.
    pen
      .fill(skin.page)
      .mark(scene.svg())
      .box(0, height - 1, WIDTH, 2, skin.page);
  }

  foot(current: number) {
    const { pen, skin } = this;
    const y = HEIGHT - 46;
    pen.box(0, y, WIDTH, 46, skin.card);
    TABS.forEach((tab, i) => {
      // The middle of the tab's share of the width: with four tabs on 311, the first is at 38.9
      // and the second at 116.6.
      const x = (WIDTH * (i + 0.5)) / TABS.length;
      const paint = i === current ? skin.main : `${skin.ink}80`;
      // The current tab gets a filled disc; the others get an outline at half strength.
      pen.disc(x, y + 16, 7.5, i === current ? paint : "none", `stroke="${paint}" stroke-width="1.5"`);
      this.text(tab, x, y + 38, 9, { paint, more: 'text-anchor="middle"' });
    });
  }
}

const draws: Record<string, (screen: Screen) => void> = {
  shelf(screen) {
    screen.top(150);
    screen.text("书架", 16, 44, 22, { more: 'font-weight="700"' });
    screen.card(66, 52);
    screen.text("今天读了 42 分钟", 26, 97, 12);
    screen.button("签到", 228, 81);
    // Three columns 97 apart and three rows 132 apart. The last covers start at 396 and end near
    // 505, just above the tab bar at 507.
    for (let i = 0; i < 9; i++) {
      const [x, y] = [16 + (i % 3) * 97, 132 + Math.floor(i / 3) * 132];
      screen.cover(i, x, y, 82);
      screen.text(books[i * 7]!.name.slice(0, 7), x, y + 123, 10);
    }
  },
  store(screen) {
    screen.top(230);
    screen.text("书城", 16, 44, 22, { more: 'font-weight="700"' });
    screen.pen.box(70, 27, 225, 24, `${screen.skin.page}c0`, 'rx="12"');
    screen.card(196, 30);
    for (const [i, name] of ["分类", "榜单", "完本", "新书"].entries()) screen.text(name, 36 + i * 68, 216, 12);
    // Indices 9 to 12 carry on after the shelf's nine, so the two screens show different books.
    for (let i = 0; i < 4; i++) {
      const y = 240 + i * 74;
      screen.cover(i + 9, 16, y, 48);
      screen.text(books[(i + 9) * 7]!.name, 76, y + 16, 13);
      screen.text(`${books[(i + 9) * 7]!.blurb.slice(0, 18)}…`, 76, y + 36, 10, { paint: `${screen.skin.ink}99` });
      screen.text(books[(i + 9) * 7]!.author, 76, y + 56, 9, { paint: screen.skin.main });
    }
  },
  welfare(screen) {
    screen.top(190);
    screen.text("福利", 16, 44, 22, { more: 'font-weight="700"' });
    screen.card(120, 96);
    screen.text("每日签到", 28, 144, 13);
    // Seven days, of which the first three count as done and have the full colour; the rest have a
    // quarter of it.
    for (let i = 0; i < 7; i++)
      screen.pen.disc(38 + i * 39, 180, 14, i < 3 ? screen.skin.main : `${screen.skin.main}40`);
    ["阅读30分钟", "发表一条书评", "送出一颗红豆", "分享一本书", "收藏三本新书"].forEach((task, i) => {
      const y = 230 + i * 54;
      screen.card(y, 46);
      screen.text(task, 28, y + 28, 12);
      screen.button("去完成", 226, y + 12);
    });
  },
  my(screen) {
    screen.top(200);
    // An avatar in three parts: a disc, a head, and shoulders as a half ellipse 40 wide that stays
    // inside the disc.
    screen.pen.disc(48, 92, 28, screen.skin.soft).disc(48, 84, 10, "#fff").path("M28 110a20 16 0 0 1 40 0Z", "#fff");
    screen.text("林小满", 90, 90, 18, { more: 'font-weight="700"' });
    screen.text("已经读了 128 本书", 90, 110, 11, { paint: `${screen.skin.ink}99` });
    screen.card(142, 54, screen.skin.main);
    screen.text("开通会员，畅读全站好书", 28, 174, 13, { paint: "#fff" });
    ["我的装扮", "我的书单", "阅读时长", "我的勋章", "设置"].forEach((row, i) => {
      const y = 210 + i * 52;
      screen.card(y, 44);
      screen.text(row, 28, y + 27, 12);
      screen.pen.line(`M278 ${y + 17}l5 5-5 5`, `${screen.skin.ink}66`, 1.4);
    });
  },
};

/** A theme as the shop shows it: a strip, or one of the app's screens in its colours. */
export function drawSkin(skin: Skin, part: string) {
  if (part === "card") return drawCard(skin);
  const screen = new Screen(skin);
  // The part must be a key of draws; another name has no function to call and throws here. The
  // foot follows so that it lies on top.
  draws[part]!(screen);
  screen.foot(SCREENS.indexOf(part));
  return screen.pen.svg();
}

function drawCard({ name, scene, page }: Skin) {
  // The strip has no Screen and no tab bar: the scene fills a wide, low sheet directly.
  const pen = new Pen(343, 100, new Dice(name));
  scenes[scene]!(pen);
  pen.mark(
    `<linearGradient id="c"><stop offset=".25" stop-color="${page}"/><stop offset=".8" stop-color="${page}" stop-opacity="0"/></linearGradient>`,
  );
  // The gradient runs from left to right: solid page colour for the first quarter, then clearing
  // until 80%. The left side is thus calm and the scene shows on the right.
  return pen.fill("url(#c)").svg();
}

/** Behind the app's tabs, which stretch it to their own size. */
export function drawTabBar({ name, page, card, soft, isDark }: Skin) {
  const pen = new Pen(375, 83, new Dice(`bar ${name}`));
  pen.fill(pen.fade(card, card, isDark ? page : soft)).box(0, 0, 375, 1, soft);
  const { dice } = pen;
  for (let i = 0; i < 14; i++)
    pen.disc(dice.between(0, 375), dice.between(8, 80), dice.between(1, 5), "#fff", `opacity="${isDark ? 0.1 : 0.35}"`);
  return pen.svg();
}

/** The icons of the app's tabs, by the names that themes have for them. */
const TAB_ICONS = { store: "books", bookshelf: "shelf", community: "sns", welfare: "free", my: "profile" };

/** The icon of the tab in front, in the theme's own colours. */
export function drawTabIcon({ main, soft }: Skin, tab: string) {
  const icon = TAB_ICONS[tab as keyof typeof TAB_ICONS];
  // The path is relative to the working directory, and the file is read anew on every call. A tab
  // outside TAB_ICONS leads to a file name with undefined in it.
  const own = readFileSync(`public/resources/icons/icon_tabbar_${icon}_on.svg`, "utf8");
  // With a text pattern, replace changes the first match alone, and upper and lower case count.
  // The icon files must therefore hold these two colours in exactly this spelling.
  return own.replace("#FF98C2", soft).replace("#FF6188", main);
}

/** The package of a theme, whose pictures lie at an address: what the app hands over to all its pages. */
export function themeOf({ page, card, main, soft, ink, isDark }: Skin, address: string) {
  // Accents, page and ink come from the skin, greys and masks switch on isDark, and the gold, rank
  // and member colours are fixed. The tab keys are built from TAB_ICONS: store gives
  // tabBar.img.nav-store-a with the address plus /store, and a webp key set to false. A new tab
  // there adds its two keys here by itself.
  return {
    ...{ isDefault: false, isDark, primary1: main, primary2: "#A3834B", secondary1: soft, secondary2: "#D2AB71" },
    ...{ tertiary1: card, tertiary2: card, primaryBgColor1: page, primaryBgColor2: card },
    ...{ secondaryBgColor1: isDark ? card : page, secondaryBgColor2: card, borderColor1: isDark ? "#555" : "#DDD" },
    maskColor1: isDark ? "rgba(0,0,0,.7)" : "rgba(0,0,0,.2)",
    maskColor2: isDark ? "rgba(0,0,0,.8)" : "rgba(0,0,0,.5)",
    maskColor3: "rgba(0,0,0,.5)",
    ...{ color1: ink, color2: isDark ? "#CCC" : "#4A4A4A", color3: isDark ? "#999" : "#78757A" },
    ...{ color4: isDark ? "#777" : "#9B9B9B", color5: isDark ? "#4A4A4A" : "#C6C1C8", color6: "#FFF" },
    primaryLinear1: [soft, main],
    primaryLinear2: ["#E7C696", "#D2AB71"],
    secondaryLinear1: [main, "rgba(255,255,255,0)"],
    secondaryLinear2: [card, "rgba(255,255,255,0)"],
    rankLinear1: ["#BF92FF", "#E9C2FF"],
    rankLinear2: ["#DA79FE", "#FFC2F4"],
    rankLinear3: ["#FE79E2", "#FFC2D4"],
    rankLinear4: ["#FE79AF", "#FFC2D0"],
    memberLinear1: ["#FF3F84", "#FFA87C"],
    memberLinear2: ["#F12556", "#FF6CE8"],
    "tabBar.img.bgImg": address,
    "tabBar.color": ink,
    ...Object.fromEntries(
      Object.keys(TAB_ICONS).flatMap((tab) => [
        [`tabBar.img.nav-${tab}-a`, `${address}/${tab}`],
        [`tabBar.img.nav-${tab}-webp`, false],
      ]),
    ),
  };
}
