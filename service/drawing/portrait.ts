/*
 * Draws people, animals and pendants on sheets of 200 by 200 from a seed. `drawAvatar` lets its
 * dice choose between a portrait, an animal and a view; `bust` adds a person to a pen that its
 * caller has already given a ground. Choices are taken from the dice one after another, so adding
 * or moving a draw changes the later ones. Marks go on from back to front.
 */
import { Dice } from "../dice.ts";
import { dot, Pen } from "./pen.ts";
import { scenes } from "./scenes.ts";

/**
 * Pairs for `fade`: the light colour at the top, the deeper one at the bottom.
 */
const GROUNDS = [
  ["#fbe4d8", "#f2b5a0"],
  ["#dfeee9", "#9cc9bd"],
  ["#e3e6f6", "#a9b3e0"],
  ["#fdf0cf", "#efc877"],
  ["#f3dfe8", "#d99bb7"],
  ["#e2ecd5", "#aec78f"],
  ["#dce9f3", "#8db4d2"],
] as const;
const HAIR = ["#241c22", "#2f2320", "#3a2b33", "#1f2530", "#513528"];
const SKIN = ["#fde3d0", "#fbd9c1", "#f6cfb4"];
/**
 * The first colour is for the cloth, the second for the collar and for what old times wear in
 * their hair.
 */
const CLOTHES = [
  ["#b23a3a", "#f6e3c8"],
  ["#2f5d62", "#dfe9df"],
  ["#4a4e7d", "#e8e3f3"],
  ["#e9e4da", "#8c7a63"],
  ["#26303d", "#c9a35c"],
  ["#d98c9a", "#fff3ee"],
  ["#6c8f6b", "#f3f0dc"],
] as const;

/**
 * Hair that lies over the forehead, which is why the outlines begin and end at the sides of the
 * face, near 58 and 142.
 */
const FRINGES = {
  female: [
    "M58 92C56 50 82 38 100 38C120 38 145 50 142 92C138 76 128 64 104 60C100 72 72 74 58 92Z",
    "M58 96C54 48 82 38 100 38C120 38 146 48 142 96C137 88 134 80 133 74C116 80 84 80 67 74C66 80 62 88 58 96Z",
    "M58 100C52 48 84 38 100 38C116 38 148 48 142 100C138 82 124 66 100 52C76 66 62 82 58 100Z",
  ],
  male: [
    "M58 88C54 46 84 36 102 36C124 36 146 48 142 88C138 78 136 70 132 64C116 70 96 66 86 58C80 66 64 72 58 88Z",
    "M58 90C54 48 80 34 104 36C128 38 146 52 142 90C138 76 130 62 112 58C92 56 68 66 58 90Z",
    "M58 86C56 50 84 38 100 38C118 38 144 50 142 86C134 70 120 56 100 54C80 56 66 70 58 86Z",
  ],
};
const FACE = "M62 86C60 124 78 150 100 152C122 150 140 124 138 86C136 56 64 56 62 86Z";

export type Sex = "male" | "female";

/** Draws a person from the chest up into a square of 200, of old times or of today. */
export function bust(pen: Pen, sex: Sex, old: boolean) {
  const { dice } = pen;
  // Drawn before anything depends on `sex` or `old`, so a seed keeps its hair colour, skin and
  // clothes whichever person is asked for.
  const [hair, skin, [cloth, trim]] = [dice.one(HAIR), dice.one(SKIN), dice.one(CLOTHES)];
  const woman = sex === "female";
  if (old) pen.disc(100, woman ? 30 : 26, woman ? 17 : 13, hair);
  // Long hair falls to 196 behind neck and shoulders, so it must be marked before them.
  if (woman || old)
    pen.path("M52 96C44 44 78 32 100 32C122 32 156 44 148 96C146 130 158 160 152 196H48C42 160 54 130 52 96Z", hair);
  pen
    .path("M86 136H114V166C114 176 86 176 86 166Z", skin)
    .path("M87 146Q100 160 113 146V152Q100 166 87 152Z", "#00000018");
  pen.path("M22 204C24 176 52 168 84 162Q100 178 116 162C148 168 176 176 178 204Z", cloth);
  if (old) pen.path("M80 162L108 204H92L70 165ZM120 162L84 204H102L130 165Z", trim);
  else pen.path("M82 162Q100 186 118 162L124 166Q100 196 76 166Z", trim);
  // Short hair goes under the face, which leaves only a rim of it in view.
  if (!woman && !old) pen.path("M58 98C50 50 76 34 102 34C128 34 150 52 142 98Z", hair);
  // The ears are two discs at the sides of the face, in one path with it.
  pen.path(`${dot(8)(62, 100)}${dot(8)(138, 100)}${FACE}`, skin);
  pen.path(`${dot(8)(76, 120)}${dot(8)(124, 120)}`, "#f08a80", 'opacity=".3"');
  const brow = woman ? "M72 90Q81 85 90 89M110 89Q119 85 128 90" : "M70 89L90 87M110 87L130 89";
  pen.line(brow, hair, woman ? 2.2 : 3.4);
  const eyes = dice.one([
    "M73 105Q81 98 90 105M110 105Q119 98 127 105",
    "M73 102Q81 109 90 102M110 102Q119 109 127 102",
  ]);
  pen.line(eyes, "#2a1d20", 3.2);
  // Only the eyes that curve up through 98 are open and get pupils and glints; the other pair must
  // stay free of these two digits.
  if (eyes.includes("98"))
    pen
      .path(`${dot(4.6)(82, 106)}${dot(4.6)(118, 106)}`, "#2a1d20")
      .path(`${dot(1.5)(83.5, 104)}${dot(1.5)(119.5, 104)}`, "#ffffff");
  pen.line(
    dice.one(["M93 133Q100 138 107 133", "M95 134H105", "M94 132Q100 140 106 132"]),
    woman ? "#c8444c" : "#a5564c",
    2.6,
  );
  // The fringe has to follow the face, or the skin would cover it.
  pen.path(dice.one(FRINGES[sex]), hair);
  if (old && woman)
    pen.line("M126 26L150 16", trim, 3).path(`${dot(5)(128, 42)}${dot(5)(136, 46)}${dot(5)(133, 37)}`, cloth);
  if (old && !woman) pen.path("M88 30H112L108 16H92Z", trim).line("M78 25H122", cloth, 2.4);
  // Glasses are for today only, and `old` is tested first, so old times take no roll. The bridge
  // meets the rims at 81 + 12 = 93 and 119 - 12 = 107.
  if (!old && dice.roll() < 0.3)
    pen.ring(81, 104, 12, "#3b3236", 2).ring(119, 104, 12, "#3b3236", 2).line("M93 103H107", "#3b3236", 2);
}

export function drawPortrait(seed: string, sex: Sex, old: boolean) {
  const pen = new Pen(200, 200, new Dice(seed));
  const [light, ground] = pen.dice.one(GROUNDS);
  pen.fill(pen.fade(light, ground)).disc(100, 96, 74, "#ffffff", 'opacity=".35"');
  bust(pen, sex, old);
  return pen.svg();
}

/** Cats, bears and rabbits. */
function drawAnimal(dice: Dice) {
  // Goes on with the dice from which `drawAvatar` has already taken the kind.
  const pen = new Pen(200, 200, dice);
  const [light, ground] = dice.one(GROUNDS);
  const [fur, inner] = dice.one([
    ["#ffffff", "#f7c3c0"],
    ["#f0b878", "#fbe3c2"],
    ["#8d8a94", "#d8d3da"],
    ["#3f3a40", "#8d7f86"],
    ["#c98f65", "#f3d9bf"],
  ] as const);
  // Each entry is the outer ear and its inner part. Ears are chosen apart from the fur, so any
  // colour can meet any shape.
  const ears = dice.one([
    ["M44 92L50 34L98 66ZM156 92L150 34L102 66Z", "M55 74L58 50L78 64ZM145 74L142 50L122 64Z"],
    [`${dot(24)(58, 62)}${dot(24)(142, 62)}`, `${dot(13)(58, 62)}${dot(13)(142, 62)}`],
    [
      "M62 84C46 30 58 8 70 10C86 12 90 50 90 74ZM138 84C154 30 142 8 130 10C114 12 110 50 110 74Z",
      "M70 70C60 36 66 22 71 23C79 25 81 50 81 68ZM130 70C140 36 134 22 129 23C121 25 119 50 119 68Z",
    ],
  ] as const);
  // The darkest fur gets pale features, as dark ones would hardly show on it.
  const dark = fur === "#3f3a40" ? "#fff3d6" : "#33282a";
  // Ears come before the head, which then covers their roots.
  pen.fill(pen.fade(light, ground)).path(ears[0], fur).path(ears[1], inner);
  pen.path("M34 122C34 78 62 60 100 60C138 60 166 78 166 122C166 160 136 178 100 178C64 178 34 160 34 122Z", fur);
  pen
    .path(`${dot(7)(72, 116)}${dot(7)(128, 116)}M94 128H106L100 135Z`, dark)
    .path(`${dot(10)(56, 136)}${dot(10)(144, 136)}`, "#f58f88", 'opacity=".45"');
  pen.line("M100 135V140Q94 148 87 142M100 140Q106 148 113 142", dark, 2.6);
  return pen.svg();
}

/** What readers choose to be seen as: a face, an animal or a view. */
export function drawAvatar(seed: string) {
  // A portrait is seeded with the bare `seed` instead, so it does not continue these dice.
  const dice = new Dice(`avatar ${seed}`);
  // Kinds 0 and 1 give a person, 2 and 3 an animal, and what is left a view.
  const kind = dice.whole(0, 4);
  // Naming "female" twice doubles its chance against "male".
  if (kind < 2) return drawPortrait(seed, dice.one(["male", "female", "female"]), dice.roll() < 0.4);
  if (kind < 4) return drawAnimal(dice);
  const pen = new Pen(200, 200, dice);
  scenes[dice.one(["mountains", "moon", "blossom", "waves", "planet", "city", "forest", "immortals"])]!(pen);
  return pen.svg();
}

/** A frame of leaves and blossoms around an avatar: it leaves the middle free. */
export function drawPendant(seed: string) {
  const dice = new Dice(`pendant ${seed}`);
  const pen = new Pen(200, 200, dice);
  const [leaf, petal] = dice.one([
    ["#e8b25c", "#ffe1a3"],
    ["#7fae8a", "#f2b8c0"],
    ["#8fa6d8", "#e9d9f7"],
  ] as const);
  pen.ring(100, 100, 66, leaf, 5).ring(100, 100, 72, petal, 2);
  // Angles are in radians and y grows downwards: 0.5 to 2.64 runs along the bottom, 4.4 to 5.0
  // across the top.
  const around = (count: number, from: number, to: number, radius: number) =>
    Array.from({ length: count }, (_, i) => {
      // Both ends get a dot, so `count` must be at least two.
      const angle = from + ((to - from) * i) / (count - 1);
      // Dots shrink from the middle of the row to its ends: nine of radius 9 go down to 5.
      return dot(radius - Math.abs(i - (count - 1) / 2))(100 + 70 * Math.cos(angle), 100 + 70 * Math.sin(angle));
    }).join("");
  pen.path(around(9, 0.5, 2.64, 9), leaf).path(around(7, 0.7, 2.44, 6), petal);
  return pen.path(around(3, 4.4, 5.0, 8), petal).svg();
}
