/*
 * Turns requests for shop items into drawn pictures. The placeholders in a path arrive as query
 * fields; a handler passes them straight to a drawing function or first looks up the library entry
 * they name, and then wraps the drawing with the shared picture helper. The package route is the
 * exception: it answers with a theme description instead of an image.
 */
import { drawBackground, drawFrame } from "../drawing/decoration.ts";
import { drawEmoticon } from "../drawing/emoticon.ts";
import { drawPaper } from "../drawing/paper.ts";
import { drawSkin, drawTabBar, drawTabIcon, themeOf } from "../drawing/skin.ts";
import type { Feature } from "../feature.ts";
import { CLOUD, defaultSkins, papers, skins } from "../library/decorations.ts";
import { emoticonPacks } from "../library/emoticons.ts";
import { picture } from "./pictures.ts";

/**
 * The first entry of that name wins. The assertion only settles the type: an unknown name still
 * gives undefined, so callers need a name from the list.
 */
const byName = <T extends { name: string }>(list: readonly T[], name: string | undefined) =>
  list.find((item) => item.name === name)!;

/** What the shop's things look like, and the packages that the app downloads to wear them. */
export default {
  "GET /pictures/img.velt.example/bgc/:name": ({ query }) => picture(drawBackground(query.name!)),
  "GET /pictures/img.velt.example/frame/:name": ({ query }) => picture(drawFrame(query.name!)),
  "GET /pictures/img.velt.example/emoticon/:id": ({ query }) => {
    // The drawing needs the pack's `who` as well as the emoticon's own features, so the pack is
    // found first and then searched again.
    const pack = emoticonPacks.find(({ emoticons }) => emoticons.some(({ id }) => id === query.id))!;
    const { features } = pack.emoticons.find(({ id }) => id === query.id)!;
    return picture(drawEmoticon(pack.who, features));
  },
  "GET /pictures/img.velt.example/paper/:name/:part": ({ query }) =>
    picture(drawPaper(byName(papers, query.name), query.part === "page")),
  "GET /pictures/img.velt.example/theme/:name/:screen": ({ query }) =>
    picture(drawSkin(byName(skins, query.name), query.screen!)),
  "GET /static/theme/:look/:screen.webp": ({ query }) => picture(drawSkin(defaultSkins[query.look!]!, query.screen!)),
  "GET /pictures/img.velt.example/tabbar/:name": ({ query }) => picture(drawTabBar(byName(skins, query.name))),
  "GET /pictures/img.velt.example/tabbar/:name/:tab": ({ query }) =>
    picture(drawTabIcon(byName(skins, query.name), query.tab!)),
  "GET /pictures/package/:id": ({ query }) => {
    // Found by id, but the tab bar address is built from the name, which the tab bar routes look
    // up too. An unknown id gives an empty object.
    const skin = skins.find(({ id }) => id === query.id);
    return skin ? themeOf(skin, `${CLOUD}/tabbar/${skin.name}`) : {};
  },
} satisfies Feature;
