/*
 * Draws samples of the pictures while the module loads, grouped by kind, and then runs one test
 * for each group. `faultOf` reads an SVG string for a few faults that a strict XML reader would
 * refuse, and returns a reason or undefined. A drawing function that throws stops the file before
 * its tests are set up.
 */
import { expect, test } from "vitest";
import { books } from "../library/books.ts";
import { defaultSkins, papers, skins } from "../library/decorations.ts";
import { emoticonPacks } from "../library/emoticons.ts";
import { drawMedal, drawPlate } from "./badge.ts";
import { drawBanner } from "./banner.ts";
import { drawCover } from "./cover.ts";
import { backgroundNames, drawBackground, drawFrame, pendantNames } from "./decoration.ts";
import { drawEmoticon } from "./emoticon.ts";
import { drawMembership } from "./membership.ts";
import { drawPaper } from "./paper.ts";
import { drawAvatar, drawPendant, drawPortrait } from "./portrait.ts";
import { scenes } from "./scenes.ts";
import { drawSkin, drawTabBar, drawTabIcon } from "./skin.ts";
import { drawTree } from "./tree.ts";
import { drawWelfare } from "./welfare.ts";

/**
 * Captures the slash of an end tag, the name, the attributes and the slash of an empty element. A
 * value with `<` or a stray quote in it keeps its tag from matching, so the tag's brackets are
 * left over for the last check.
 */
const TAG = /<(\/?)([\w:]+)((?:\s+[\w:-]+="[^"<]*")*)\s*(\/?)>/g;

/** Why a browser would show its sign for a broken picture. */
function faultOf(svg: string) {
  // Names of the elements begun and not yet ended, innermost last: an end tag must match the last
  // one.
  const open: string[] = [];
  for (const [tag, isEnd, name, attributes = "", isEmpty] of svg.matchAll(TAG)) {
    const keys = [...attributes.matchAll(/([\w:-]+)="[^"]*"/g)].map(([, key]) => key);
    if (new Set(keys).size < keys.length) return `twice the same in ${tag.slice(0, 200)}`;
    if (isEnd && open.pop() !== name) return `${tag} ends what has not begun`;
    if (!isEnd && !isEmpty) open.push(name!);
  }
  // Once the tags are taken out only text remains, where a bracket or an ampersand that starts no
  // entity is a fault: `&amp;` passes, `A & B` does not.
  const [other] = /[<>]|&(?!\w+;)/.exec(svg.replace(TAG, "")) ?? [];
  return other ? `${other} outside of a tag` : open.at(-1);
}

const paints = ["#ffffff", "#000000", "#888888"];
const cover = drawCover(books[0]!);
const pictures: Record<string, string[]> = {
  badges: [drawPlate("年卡", 46, paints), drawMedal("书", paints)],
  banners: Object.keys(scenes).map((look) => drawBanner(look, 686, 232, { title: "新书", note: "今天" }, [cover])),
  covers: books.map((book) => drawCover(book)),
  decorations: [...backgroundNames.map(drawBackground), ...pendantNames.map(drawFrame)],
  emoticons: emoticonPacks.flatMap(({ who, emoticons }) => emoticons.map((it) => drawEmoticon(who, it.features))),
  membership: (["normal_bg", "year_title_bg", "old_title_bg", "coupon"] as const).map(drawMembership),
  papers: papers.flatMap((paper) => [drawPaper(paper, true), drawPaper(paper, false)]),
  people: [drawAvatar("林小满"), drawPendant("7"), drawPortrait("7", "female", true), drawPortrait("7", "male", false)],
  screens: ["card", "shelf", "store", "welfare", "my"].map((part) => drawSkin(defaultSkins.dark!, part)),
  tabs: skins.flatMap((skin) => [drawTabBar(skin), drawTabIcon(skin, "my")]),
  tasks: [drawTree(1), drawTree(3), drawWelfare()],
};

test.each(Object.entries(pictures))("browsers can read the drawn %s", (_, drawn) => {
  // Dropping the undefined results leaves only reasons, so a failure shows what was wrong.
  expect(drawn.map(faultOf).filter(Boolean)).toEqual([]);
});
