/*
 * Draws the emoji that are not faces and keeps them as finished SVG text under their names. Pieces
 * that are long or used twice are built first as bare fragments; draw() or plain() then wraps them
 * once into a whole picture. A fragment can still be moved, mirrored or painted over, a finished
 * picture cannot. Fills of "url(#a)" depend on the two colours given to draw(), so such a fragment
 * must not go through plain(). Later fragments cover earlier ones.
 */
import { dot, draw, heart, INK, line, placed, RED, shape, WHITE } from "./pen.ts";

const SKIN = "#FFC9D8";

/** Fingers are thick strokes with a darker one under them all, so that they join to one hand. */
function hand(...fingers: [d: string, width: number][]) {
  // The dark strokes of the whole hand come before the first skin stroke. Done finger by finger,
  // the outline of one would cut across the skin of its neighbour. The extra 4.4 shows as 2.2 on
  // either side: a finger of 5.5 lies on a stroke of 9.9.
  const under = fingers.map(([d, width]) => line(d, INK, width + 4.4)).join("");
  return under + fingers.map(([d, width]) => line(d, SKIN, width)).join("");
}
/**
 * Creases inside a hand. hand() hides the outlines where fingers touch, so the borders that should
 * be seen are put back with these, after the skin.
 */
const fold = (d: string) => line(d, INK, 2);
/**
 * For pictures with flat fills: no colours are passed, so no gradient is defined.
 */
const plain = (content: string) => draw(content);
/**
 * A star with four points that reach 6 from its centre, times the size: 7.8 at a size of 1.3.
 */
const twinkle = (x: number, y: number, size = 1) =>
  placed(shape("M0-6 1.8-1.8 6 0 1.8 1.8 0 6-1.8 1.8-6 0-1.8-1.8Z", "#F5B93C"), x, y, size);

/**
 * The folds follow from the finger strokes. The finger at y 24 is 6.5 wide and ends at 27.25,
 * where the one at 30.5 begins, so the first fold runs at 27.3. Moving a finger means moving its
 * fold.
 */
const thumb =
  hand(
    ["M20 30V14", 7.5],
    ["M20 30 20 36", 10],
    ["M25 24H37", 6.5],
    ["M25 30.5H38", 6.5],
    ["M25 37H36.5", 6.5],
    ["M24 40.5H33.5", 5],
  ) + fold("M30 27.3H39M30 33.8H39M29 39.5H36");
/**
 * Kept apart from the thumb but always joined to it. Picture 56 flips both by replacing the text
 * "scale(1)" that placed() writes, so y becomes 48 - y and the thumb's end goes from 14 to 34. If
 * placed() wrote its scale differently, the replacement would silently do nothing.
 */
const cuff = shape("M4 21H12V43H4Z", "#FF6188");
/**
 * One closed outline with its own stroke instead of hand(), because the two palms lie flat against
 * each other. The long fold down x 24 parts them; sleeves and rays are painted last.
 */
const praying =
  shape(
    "M24 3.5C20.5 3.5 19.5 6 19.2 9L17.5 22 9 33 18 43.5 24 36 30 43.5 39 33 30.5 22 28.8 9C28.5 6 27.5 3.5 24 3.5Z",
    SKIN,
    ` stroke="${INK}" stroke-width="2.4"`,
  ) +
  fold("M24 5V35M17.5 22 20 28M30.5 22 28 28") +
  line("M7.5 36 14.5 44.5M40.5 36 33.5 44.5", "#FF6188", 5) +
  line("M11 8 13.5 12M37 8 34.5 12M6 18 10.5 19.5M42 18 37.5 19.5", "#F5B93C", 3);
/**
 * A stroke only 1 long but 18 wide, with the round caps from draw(), makes the palm: about x 15 to
 * 33 and y 23 to 42. The four upright fingers start inside it, so no gap shows at their roots.
 */
const raisedHand = hand(
  ["M14 27V14", 5.5],
  ["M20.5 25V8.5", 5.5],
  ["M27 25V8.5", 5.5],
  ["M33.5 26V13.5", 5.5],
  ["M24 32V33", 18],
  ["M10.5 33 15 38", 5.5],
);
const victory =
  hand(["M19 30 13.5 8", 6.5], ["M27 30 34.5 9", 6.5], ["M23 35V37", 17], ["M31 30.5V33", 6]) +
  fold("M16 31.5C22 29.5 25.5 33 22 37M27.5 28V34M33 29V34");
/**
 * The last stroke is the ring of thumb and finger. It starts in the palm at 24 37, bends round to
 * the left and ends at 24 26. line() has no fill, so the ring stays open in the middle, and as the
 * last one it lies over the palm.
 */
const okay = hand(
  ["M27 26 29 7", 5.5],
  ["M31 28 36.5 10.5", 5.5],
  ["M34 31 42 17", 5.5],
  ["M29 35V38", 15],
  ["M24 37C16 35 10 30 12 23.5S21 19 24 26", 5.5],
);
/**
 * The second hand is mirrored by changing the text of its own scale, which does not touch the
 * first. It then runs from x 48 to the left: its palm at x 23 lands at 48 - 23 * 0.95 = 26.15,
 * close to the first palm at 22.9. The replaced text has to match the size given to placed(), so
 * change both together.
 */
const clapping =
  placed(hand(["M16 22 10 12", 5.5], ["M20 20 15 8", 5.5], ["M25 20 21 8", 5.5], ["M22 30V31", 18]), 2, 6, 0.95) +
  placed(
    hand(["M14 26 7 18", 5.5], ["M18 22 12 12", 5.5], ["M23 20 18 9", 5.5], ["M23 30V31", 18]),
    48,
    4,
    0.95,
  ).replace("scale(0.95)", "scale(-.95 .95)") +
  line("M24 2V7M14 4 16 8M34 4 32 8", "#F5B93C", 3);

/**
 * Returns a finished picture, not a fragment. At 2.1 the heart is about 44 wide and nearly fills
 * the grid of 48.
 */
const bigHeart = (from: string, to: string) => draw(placed(heart("url(#a)"), 24, 24.5, 2.1), [from, to]);
const shine = line("M10 19C10 14 13 12.5 15 12.5", "#ffffff99", 3);
/**
 * The same heart as in bigHeart, written out because the crack has to go inside the picture, over
 * the heart.
 */
const broken = draw(placed(heart("url(#a)"), 24, 24.5, 2.1) + line("M26 9 20 18 28 25 21 32 25 44", WHITE, 4), [
  "#FF8FA8",
  "#E93A5F",
]);
/**
 * Shaft, head and feathers, to be added after a heart so that the whole arrow lies across it.
 */
const arrow =
  line("M3 41 45 7", "#A3834B", 3.4) +
  shape("M46 3 36.5 6.5 43 14Z", "#F5B93C") +
  line("M3 41V34M3 41H10.5M8 37V30M8 37H15", "#A3834B", 2.6);

/**
 * A disc from 3 to 45 in both directions, with the gradient. The ink is painted on top and needs
 * fixed colours that stand out from both ends of it.
 */
const round = (from: string, to: string, ink: string) => draw(dot(24, 24, 21, "url(#a)") + ink, [from, to]);
/**
 * Light strokes and white eyes, since the disc of 67 is dark. The sun's face can use the default
 * ink.
 */
const moonFace =
  line("M13 21C15 18 19 18 20.5 20.5M28 20.5C30 18 34 18 35.5 21", "#C9C2D6", 3) +
  dot(17, 24, 2.8, WHITE) +
  dot(31.5, 24, 2.8, WHITE) +
  line("M15 32C20 37 28 37 33 32", "#C9C2D6", 3.2);
/**
 * Triangles turned in steps of 45 degrees about the centre; i = 2 gives 90 and points right. A tip
 * reaches 23.5, just inside the grid. The base is at 14, so the disc of radius 14.5 painted
 * afterwards covers its middle.
 */
const sunRays = Array.from({ length: 8 }, (_, i) =>
  placed(shape("M0-23.5 5.5-14H-5.5Z", "#F59A23"), 24, 24, 1, i * 45),
).join("");
const smallFace = dot(18.5, 22.5, 2.6) + dot(29.5, 22.5, 2.6) + line("M18 28.5C20.5 32 27.5 32 30 28.5", INK, 2.8);

/**
 * JavaScript lists keys that are whole numbers first and in rising order, so going through this
 * record starts with 49 and comes to the yq_ names last, not in the order written here.
 */
export const things: Record<string, string> = {
  yq_04: draw(
    line("M24 11V3M24 3C18 1 18 7 24 6 30 7 30 1 24 3", "#F5B93C", 3) +
      shape("M14 11H34L39 18V42A4 4 0 0 1 35 46H13A4 4 0 0 1 9 42V18Z", "url(#a)") +
      line(
        "M24 17.5V20M15.5 25V21.5H32.5V25M22.5 24.5C21 29 19 32 17 34 22 35 27 37.5 30.5 40M30 29.5C28 35 23 39 16.5 40.5M14 29.5H34",
        "#FFE6A8",
        3,
      ),
    ["#FF7B6B", "#DD2C44"],
  ),
  yq_05: plain(
    shape("M13 20C13 17 16 16 18 15V11H30V15C32 16 35 17 35 20V42A4 4 0 0 1 31 46H17A4 4 0 0 1 13 42Z", "#8FD0F5") +
      shape("M16 4H33V11H16L12 12V7Z", "#FF6188") +
      line("M24 25V37M18 31H30", WHITE, 4.5) +
      dot(7, 4, 2.2, "#4AB0F5") +
      dot(5, 10, 2.2, "#4AB0F5") +
      dot(7, 16, 2.2, "#4AB0F5"),
  ),
  yq_06: plain(
    shape(
      "M8 5H40A5 5 0 0 1 45 10V31A5 5 0 0 1 40 36H24L13 45V36H8A5 5 0 0 1 3 31V10A5 5 0 0 1 8 5Z",
      "#FFE3EB",
      ` stroke="${INK}" stroke-width="2.6"`,
    ) + line("M16 12.5 32 28.5M32 12.5 16 28.5", RED, 5.5),
  ),
  yq_07: plain(
    shape("M6 25H42V42A4 4 0 0 1 38 46H10A4 4 0 0 1 6 42Z", RED) +
      shape("M4 20H44V28H4Z", "#FF7B9A") +
      line("M16 24H32", INK, 3) +
      placed(heart(WHITE), 24, 37, 0.65) +
      dot(24, 9.5, 8.5, "#F5B93C") +
      line("M20.5 5.5 24 9.5 27.5 5.5M24 9.5V14M20.5 10.5H27.5", WHITE, 2.2),
  ),
  49: plain(raisedHand),
  50: plain(
    placed(hand(["M8 40 36 9", 8]), 0, 0) +
      placed(hand(["M40 40 12 9", 8]), 0, 0) +
      line("M3.5 41.5 10 47M44.5 41.5 38 47", "#FF6188", 5),
  ),
  52: plain(praying),
  53: plain(victory),
  54: plain(okay),
  55: plain(thumb + cuff),
  56: plain(placed(thumb + cuff, 0, 48).replace("scale(1)", "scale(1 -1)")),
  57: plain(clapping),
  58: draw(placed(heart("url(#a)"), 22, 26, 1.95) + shine + twinkle(40, 8, 1.3) + twinkle(43, 40), [
    "#FF6F8E",
    "#E4153F",
  ]),
  59: draw(placed(heart("url(#a)"), 17, 19, 1.45, -12) + placed(heart("#FF8FB0"), 34, 34, 1.15, 12), [
    "#FF5A80",
    "#E4153F",
  ]),
  60: draw(placed(heart("url(#a)"), 24, 24.5, 1.95) + arrow, ["#FF8FB0", "#F0345E"]),
  61: broken,
  62: bigHeart("#7CC4FF", "#2B7DE0"),
  63: bigHeart("#9BE0A8", "#3BA55D"),
  64: bigHeart("#FFE27A", "#F5AE1B"),
  65: bigHeart("#D2A0FF", "#8E47D6"),
  66: draw(
    placed(heart("url(#a)"), 24, 27, 1.9) +
      line("M24 14V44M7 26H41", "#F5B93C", 4) +
      line("M24 14C16 12 14 3 20 4 23 4.5 24 9 24 14 24 9 25 4.5 28 4 34 3 32 12 24 14Z", "#F5B93C", 3.4),
    ["#FF8FB0", "#F0345E"],
  ),
  67: round("#5A5568", "#2B2735", moonFace),
  68: plain(sunRays + dot(24, 24, 14.5, "#FFC93C") + smallFace),
  69: draw(
    shape(
      "M24 3C30 5 31 9 29.5 12.5 35 13.5 37 18 35.5 22 41 23.5 42 29 40 32.5 46 35 46 45 38 45H10C2 45 2 35 8 32.5 6 29 7 23.5 12.5 22 11 16 16 13 20 12.5 24 11.5 25 7 24 3Z",
      "url(#a)",
    ) +
      dot(18, 27, 4, WHITE) +
      dot(30, 27, 4, WHITE) +
      dot(18, 27, 1.9) +
      dot(30, 27, 1.9) +
      line("M18 36C21 39.5 27 39.5 30 36", WHITE, 3.2),
    ["#B98155", "#8A5530"],
  ),
  70: plain(
    placed(
      shape("M0-11H11A11 11 0 0 1 11 11H0Z", WHITE, ` stroke="${INK}" stroke-width="2.4"`) +
        shape("M0-11H-11A11 11 0 0 0-11 11H0Z", RED, ` stroke="${INK}" stroke-width="2.4"`) +
        line("M-12-5H-5M5-5H12", "#ffffff99", 2.6),
      24,
      24,
      1,
      -45,
    ),
  ),
  71: plain(
    dot(24, 24, 18.5, WHITE) +
      line(
        "M14 19 17 16.5V32M28.5 24C24 24 24 16.5 28.5 16.5S33 24 28.5 24 23.5 32 28.5 32 33.5 24 28.5 24",
        INK,
        3.4,
      ) +
      `<circle cx="24" cy="24" r="19.5" fill="none" stroke="${RED}" stroke-width="4.5"/>` +
      line("M10.5 10.5 37.5 37.5", RED, 4),
  ),
  72: round(
    "#FFB46B",
    "#F0742B",
    line("M12.5 15H35.5M31.5 15V34C31.5 36 29.5 36 27 35.5M15.5 21.5H25V29.5H15.5Z", WHITE, 3.6),
  ),
  73: draw(
    shape(
      "M3 24C9 15 15 11 19 11 21.5 11 23 12.5 24 14 25 12.5 26.5 11 29 11 33 11 39 15 45 24 39 34 32 38.5 24 38.5S9 34 3 24Z",
      "url(#a)",
    ) + shape("M9 24C15 21.5 20 23 24 23S33 21.5 39 24C34 28 29 28.5 24 28.5S14 28 9 24Z", "#8E1030"),
    ["#FF5A80", "#D91445"],
  ),
  74: plain(
    placed(
      shape("M-4-24C5-20 8-10 7 6H-4Z", "#DDE4EA", ' stroke="#8FA0AE" stroke-width="2"') +
        shape("M-5 6H7.5V11H-5Z", INK) +
        shape("M-4 11H6V22A3 3 0 0 1 3 25H-1A3 3 0 0 1-4 22Z", "#A3642E"),
      24,
      24,
      0.95,
      40,
    ),
  ),
  75: plain(
    shape("M13 25H35L24 47Z", "#E0A25A") +
      line("M18 27 28 38M30 27 20 38", "#B87935", 2) +
      shape(
        "M24 2C26 6 31 7 31.5 11.5 36.5 12.5 37 18 35 19.5 40 21 39 27.5 34 27.5H14C9 27.5 8 21 13 19.5 11 18 12 12 17 11.5 18 7 23 7 24 2Z",
        "#FFE3EB",
        ' stroke="#FF98B5" stroke-width="2.4"',
      ) +
      line("M15 19.5C21 21.5 27 21.5 33 19", "#FF98B5", 2.2),
  ),
  76: plain(
    dot(24, 25, 21, "#E0A25A") +
      shape(
        "M24 4.5C36 4.5 44 13 44 23 44 28 40 27 38 31S33 36 30 38 24 36 20 38.5 14 35 11 33 4 28 4 23C4 13 12 4.5 24 4.5Z",
        "#FF7FA3",
      ) +
      dot(24, 23.5, 7, "#B87935") +
      dot(24, 24.5, 6, WHITE) +
      line("M12 18 15 15M24 9.5H27M34 16 36 19M11 26 13 28M35 28H37", WHITE, 2.8),
  ),
  77: plain(
    line("M6 14 10 10V28M20 10C15 10 15 28 20 28S25 10 20 10M36 10C31 10 31 28 36 28S41 10 36 10", RED, 5) +
      line("M8 37.5C18 34.5 30 34 42 35M15 44C22 42 30 41.5 36 42", RED, 3.6),
  ),
  78: plain(
    line(
      "M19 5V14C19 17 17 19 14 19H5M29 5V14C29 17 31 19 34 19H43M19 43V34C19 31 17 29 14 29H5M29 43V34C29 31 31 29 34 29H43",
      RED,
      5.5,
    ),
  ),
  79: plain(line("M15 6 16 30M33 6 32 30", RED, 7.5) + dot(16, 41, 4.2, RED) + dot(32, 41, 4.2, RED)),
  80: plain(
    line("M6 14C6 3 23 3 23 13 23 20 14.5 19 14.5 29", RED, 6.5) +
      dot(14.5, 41, 4.2, RED) +
      line("M36 6 35.5 30", RED, 7.5) +
      dot(35.5, 41, 4.2, RED),
  ),
};
