/*
 * Composes the emoji faces as SVG text. Most are given as a string of feature names, which
 * drawFace looks up in the tables of eyes, mouths and extras and stacks on a head; later parts
 * cover earlier ones. A few faces with arms are put together by hand from the same pieces. All are
 * drawn once, when the module loads.
 */
import { both, extras, eyes, mouths } from "./features.ts";
import { type Colors, draw, INK, LEAF, line, placed, shape } from "./pen.ts";

export interface Head {
  /** A shape filled with "url(#a)". */
  body: string;
  /** What stands on it, unless something else does. */
  top: string;
  /**
   * A tint among a face's words replaces these; the top keeps its own fills.
   */
  colors: Colors;
}

export const pomelo: Head = {
  body: shape(
    "M24 6.5C31 6.5 36 9.5 39.5 15 43 20 45 23.5 45 29 45 39.5 36 46 24 46S3 39.5 3 29C3 23.5 5 20 8.5 15 12 9.5 17 6.5 24 6.5Z",
    "url(#a)",
  ),
  top:
    shape("M24 9C21 5.5 17 4.5 12.5 5L11 .8C16 .3 21 1.5 24 5Z", "#7CC8A4") +
    shape("M24 9C27 5.5 31 4.5 35.5 5L37 .8C32 .3 27 1.5 24 5Z", LEAF),
  colors: ["#FFD9E3", "#FF9DBA"],
};
const TINTS: Record<string, Colors> = {
  red: ["#FF8A7A", "#EE3D4E"],
  purple: ["#D9B0F5", "#A468DB"],
  green: ["#DDEBB5", "#A9CF8A"],
  blue: ["#D6E6FA", "#A8C4EE"],
};
/**
 * Any of these words leaves out the head's top. "horns" is also in UNDER, so horns both take the
 * leaves' place and are painted before the eyes.
 */
const ON_TOP = ["halo", "scribble", "horns"];
/** These lie under eyes and mouth. */
const UNDER = ["streams", "gloom", "horns", "rays", "cheeks", "blush"];

/** Each face: its eyes, its mouth, what belongs to it, and its colour if it has another. */
const FACES: Record<string, string> = {
  yq_01: "happy open band fist",
  yq_02: "happy none mask",
  yq_03: "closed little glow prayer",
  "01": "dots open",
  "02": "happy teeth",
  "03": "squeezed open tears",
  "04": "tall open cheeks",
  "05": "happy open",
  "06": "happy open sweat",
  "07": "squeezed open",
  "08": "closed smile halo",
  "09": "angry smile horns purple",
  10: "lines flat",
  11: "aside askew",
  12: "closed flat sweat",
  13: "closed frown",
  14: "dots askew",
  15: "squeezed wavy",
  16: "dots kiss note",
  17: "wink kiss kiss",
  18: "closed kiss cheeks twoHearts",
  19: "raised o",
  20: "squeezed frown rays",
  21: "aside smirk",
  22: "none smile glasses",
  23: "angry frown steam",
  24: "hearts open",
  25: "worried frown tear",
  26: "closed sad streams",
  27: "raised sad question",
  28: "wide sad gloom",
  29: "weary big scribble",
  30: "wink tongue",
  31: "wide flat blush",
  32: "closed o zzz",
  33: "crossed o",
  34: "dots none",
  35: "weary frown thermometer green",
  36: "dots frown",
  37: "dots smile",
  38: "happy smile cheeks",
  39: "dots grid",
  40: "wink smile",
  41: "dots flat",
  42: "angry frown red",
  43: "wide big palms blue",
  44: "happy tongue",
  45: "closed smile flower",
};

/** A face by the names of its features, such as "happy open tears". */
export function drawFace(features: string, { body, top, colors } = pomelo) {
  // The order matters: first the eyes, then the mouth, then everything else. "wink kiss kiss" is a
  // winking eye, the kissing mouth and the extra heart.
  const [eye = "", mouth = "", ...more] = features.split(" ");
  const tint = more.find((word) => word in TINTS);
  // Gives the extras for one side of the eyes and mouth, in the order of their words. The tint is
  // dropped because it is a colour, not a picture.
  const parts = (isUnder: boolean) =>
    more
      .filter((word) => word !== tint && UNDER.includes(word) === isUnder)
      .map((word) => extras[word])
      .join("");
  const hat = more.some((word) => ON_TOP.includes(word)) ? "" : top;
  // "none" has no entry among the eyes, so the fallback draws nothing, as for face 22. The mouth
  // has no fallback: its name must be in the table, or the text "undefined" would end up in the
  // picture.
  const content = body + hat + parts(true) + (eyes[eye] ?? "") + mouths[mouth] + parts(false);
  return draw(content, tint ? TINTS[tint] : colors);
}

/** An arm with a mitten, from its elbow to its tip; the other one is its mirror image. */
const arms = (d: string, width = 8.5) => both(line(d, INK, width + 4) + line(d, "#FFE3EB", width));
const withArms = (content: string) => draw(pomelo.body + pomelo.top + content, pomelo.colors);
const BOW = line("M24 14V17M17 15 18 18M31 15 30 18", "#FF7FA3", 2.4);

/**
 * These four need arms, which no feature word stands for. Being listed after the spread, an entry
 * here would replace one of the same name from FACES.
 */
export const faces: Record<string, string> = {
  ...Object.fromEntries(Object.entries(FACES).map(([name, features]) => [name, drawFace(features)])),
  46: withArms(eyes.tall + arms("M5 44 19.5 36.5")),
  47: withArms(mouths.open + arms("M5.5 42 14.5 24.5", 9.5)),
  48: withArms(`${eyes.squeezed}${mouths.o}${arms("M6.5 43 6 24.5")}`),
  51: withArms(placed(eyes.closed!, 0, 8) + arms("M6 43.5 15 43.5", 6) + BOW),
};
