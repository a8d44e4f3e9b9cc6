/*
 * Builds the mood pictures as SVG text and fills one record with them while the module loads. A
 * mood is data in MOODS: a face joined from ready parts, the CSS that moves those parts, and two
 * further pictures. The loop at the end turns a mood into four entries: still, animated and the
 * two surprises. Class names tie CSS and face together, since the rules find their targets by the
 * classes that part() writes. Pictures are joined strings, so what stands later in a sum is
 * painted on top.
 */
import { pomelo } from "./faces.ts";
import { both, extras, eyes, mouths } from "./features.ts";
import { type Colors, dot, draw, drop, heart, INK, line, placed, RED, shape, WHITE } from "./pen.ts";

/**
 * A class used in `moves` has to occur in `face`, except .all, which the loop wraps around the
 * whole picture. The surprises are drawn without colours, so they need flat fills: "url(#a)" would
 * find no gradient there.
 */
interface Mood {
  /** What the face shows; the classes of its parts move. */
  face: string;
  /** How they move, as CSS. */
  moves: string;
  /** The mascot's own unless it is beside itself. */
  body?: string;
  /** What flies for those who keep pressing. */
  surprises: readonly [string, string];
}

/**
 * A CSS transform takes the place of the transform attribute on the same element. The heart of
 * sweet is placed by such an attribute, so it needs this outer group to move without losing its
 * place.
 */
const part = (name: string, content: string) => `<g class="${name}">${content}</g>`;
const palm = `<ellipse rx="5" ry="7.5" fill="#FFE3EB" stroke="${INK}" stroke-width="2"/>`;
/**
 * The first surprise of papapa reuses these at 2.2 times the size. Its shift keeps them in the
 * middle: x 24 becomes 24 * 2.2 - 28.8 = 24, and y 38.5 becomes 38.5 * 2.2 - 56.7 = 28.
 */
const palms = both(placed(palm, 19, 38.5, 1, 16));
const square = shape(
  "M12 7H36C42 7 44 10 44 15V38C44 43.5 41.5 46 36 46H12C6.500 46 4 43.5 4 38V15C4 10 6 7 12 7Z",
  "url(#a)",
);
/**
 * One petal sits 5 above the centre and is turned about 0, 0 in steps of 72 degrees, which makes
 * five. The yellow middle comes last to cover their inner ends. A flower reaches 5 + 4 = 9 from x,
 * y.
 */
const petals = (x: number, y: number, color: string) =>
  placed(
    [0, 72, 144, 216, 288].map((turn) => placed(dot(0, -5, 4, color), 0, 0, 1, turn)).join("") +
      dot(0, 0, 3, "#F5B93C"),
    x,
    y,
  );

/**
 * The keys become part of the picture names. A part name that does not exist would not throw here:
 * joining it would write the word "undefined" into the SVG.
 */
const MOODS: Record<string, Mood> = {
  papapa: {
    face: extras.cheeks! + eyes.happy! + part("hands", palms) + extras.glow,
    moves:
      ".hands{animation:c .4s ease-in-out infinite;transform-origin:24px 38px}@keyframes c{50%{transform:scaleX(1.7)}}",
    surprises: [
      placed(palms, -28.8, -56.7, 2.2) + line("M24 4V11M13 7 15.5 13M35 7 32.5 13", "#F5B93C", 3.4),
      line("M24 46V24M24 38C18 37 15 33 15 29M24 41C30 40 33 36 33 32", "#5DB48C", 3) +
        petals(24, 13, "#FF7FA3") +
        petals(11, 23, "#FFB3CB") +
        petals(37, 25, "#FFB3CB"),
    ],
  },
  hahaha: {
    face: eyes.squeezed! + mouths.open! + part("tears", extras.tears!),
    moves:
      ".all{animation:l .35s ease-in-out infinite;transform-origin:24px 46px}@keyframes l{0%,to{transform:rotate(-4deg)}50%{transform:rotate(4deg)translateY(-1px)}}",
    surprises: [
      shape("M4 14H44C44 32 35 42 24 42S4 32 4 14Z", INK, ' stroke="#FF6188" stroke-width="5"') +
        shape("M8 14H40V20H8Z", WHITE) +
        shape("M13 36C17 28 31 28 35 36 30 41 18 41 13 36Z", "#FF6B8F"),
      shape(
        "M21 5H27L28 13C38 20 44 30 45 41 38 37 33 33 30 27 30 35 28 41 24 46 20 41 18 35 18 27 15 33 10 37 3 41 4 30 10 20 20 13Z",
        "#FFD84D",
        ` stroke="${INK}" stroke-width="2"`,
      ) + shape("M21 4H27V9H21Z", "#A3642E"),
    ],
  },
  sweet: {
    face: extras.cheeks! + eyes.happy! + mouths.little + part("heart", placed(heart(), 37.5, 12, 0.8, 12)),
    moves:
      ".all{animation:s 1.2s ease-in-out infinite;transform-origin:24px 46px}@keyframes s{0%,to{transform:rotate(-5deg)}50%{transform:rotate(5deg)}}.heart{animation:h .6s ease-in-out infinite;transform-origin:37px 12px}@keyframes h{50%{transform:scale(1.3)}}",
    surprises: [
      shape("M3 12 14 20V28L3 36C6 28 6 20 3 12ZM45 12 34 20V28L45 36C42 28 42 20 45 12Z", "#FFB3CB") +
        dot(24, 24, 13, "#FF6188") +
        line("M16 19C21 22 21 27 18 32M25 13C30 20 30 28 25 35", "#FFE3EB", 3.4),
      line("M24 26V46", "#E7C696", 4) + placed(heart(), 24, 17, 1.7) + line("M13 13C13 9 16 8 18 8", "#ffffff99", 3),
    ],
  },
  cry: {
    face: part("tears", extras.streams!) + eyes.closed + mouths.wavy,
    moves:
      ".all{animation:b .5s ease-in-out infinite;transform-origin:24px 46px}@keyframes b{50%{transform:scale(1.03,.95)}}.tears{animation:t .5s linear infinite}@keyframes t{50%{opacity:.55}}",
    surprises: [
      placed(drop(), 24, 2, 3.2) + dot(18, 29, 2.4) + dot(30, 29, 2.4) + line("M20 37C22 34 26 34 28 37", INK, 2.8),
      shape(
        "M12 30C4 30 2 19 11 17 11 6 28 3 32 13 43 11 47 28 36 30Z",
        "#C5D3EA",
        ` stroke="${INK}" stroke-width="2"`,
      ) + line("M14 36 12 43M24 36 22 45M34 36 32 43", "#4AB0F5", 3.6),
    ],
  },
  amazed: {
    face: eyes.wide + part("mouth", mouths.big!) + extras.glow,
    moves:
      ".all{animation:j .9s cubic-bezier(.3,1.5,.5,1) infinite;transform-origin:24px 46px}@keyframes j{0%,to{transform:scale(1.04,.94)}30%,60%{transform:scale(.98,1.03)}}.mouth{animation:o .9s ease-in-out infinite;transform-origin:24px 36px}@keyframes o{45%{transform:scale(1.25)}}",
    surprises: [
      shape("M17 4H31L28 31H20Z", RED) + dot(24, 40, 5, RED),
      shape("M28 2 9 27H21L17 46 39 19H27Z", "#F5B93C", ` stroke="${INK}" stroke-width="2"`),
    ],
  },
  flurried: {
    body: square,
    face: eyes.wide! + mouths.grid! + part("sweat", extras.sweat!),
    moves:
      ".all{animation:q .16s linear infinite}@keyframes q{0%,to{transform:translateX(-.8px)}50%{transform:translateX(.8px)}}.sweat{animation:w .9s ease-in infinite}@keyframes w{to{transform:translateY(12px);opacity:0}}",
    surprises: [
      shape("M24 3 43 13V35L24 45 5 35V13Z", "#FFD9E3", ` stroke="${INK}" stroke-width="2.2"`) +
        line("M5 13 24 23 43 13M24 23V45", INK, 2.2) +
        dot(24, 13, 3.4, RED, 2) +
        dot(14, 24, 2) +
        dot(14, 33, 2) +
        dot(34, 28, 2.6),
      line("M13 15C13 2 35 2 35 15 35 24 24 23 24 32", "#5B7BE0", 7) + dot(24, 42.5, 4.2, "#5B7BE0"),
    ],
  },
};

/**
 * Needs !important because * is weaker than a class selector such as .hands. With the animations
 * off, the parts rest where the still picture has them.
 */
const STILL = "@media(prefers-reduced-motion){*{animation:none!important}}";
const { colors } = pomelo;
const bubble: Colors = ["#FF98C2", "#FF6188"];

/** The pictures of the six moods by their names in `imgs/`, and what else belongs to a paragraph's comments. */
export const moods: Record<string, string> = {
  "emotion-comment": draw(
    shape("M12 5H36C42 5 45 8 45 14V27C45 33 42 36 36 36H25L14 45V36H12C6 36 3 33 3 27V14C3 8 6 5 12 5Z", "url(#a)") +
      line("M14 16H34M14 25H26", WHITE, 4),
    bubble,
  ),
  mascot_asking: draw(pomelo.body + pomelo.top + eyes.raised + mouths.o + extras.question, colors),
};
// Adds to the record above, so cry gives emotion-cry, emotion_cry_animated, emotion_cry_egg1 and
// emotion_cry_egg2. Note the hyphen in the still one.
for (const [name, { body = pomelo.body, face, moves, surprises }] of Object.entries(MOODS)) {
  const picture = body + pomelo.top + face;
  moods[`emotion-${name}`] = draw(picture, colors);
  moods[`emotion_${name}_animated`] = draw(`<style>${moves}${STILL}</style>${part("all", picture)}`, colors);
  for (const [i, surprise] of surprises.entries()) moods[`emotion_${name}_egg${i + 1}`] = draw(surprise);
}
