/*
 * Pairs a string of features with a head and lets `drawFace` make the picture. The heads are kept
 * by name on a sheet 48 wide, each with a body, the parts that go on top and two colours; a name
 * that is not listed passes undefined instead of a head.
 */
import { drawFace, type Head } from "../../drawing/faces.ts";
import { dot, INK, line, shape } from "../../drawing/pen.ts";

/**
 * Draws a part and its mirror image, since the matrix sends x to 48 - x: the bear's ear at 9.5
 * gets a fellow at 38.5. Parts are therefore given for the left half only.
 */
const pair = (part: string) => `${part}<g transform="matrix(-1 0 0 1 48 0)">${part}</g>`;
const whiskers = pair(line("M2 30 8.5 31.5M2 36 8.5 35", INK, 1.4));

/** Who can be in a pack; nobody of them means the mascot. */
const HEADS: Record<string, Head> = {
  cat: {
    body: shape(
      "M7 3 18 10.5C22 9.5 26 9.5 30 10.5L41 3C44 9 45 17 45 27 45 39 36 46 24 46S3 39 3 27C3 17 4 9 7 3Z",
      "url(#a)",
    ),
    top:
      pair(shape("M9 7.5 15.5 12 9 15Z", "#FF9DBA")) +
      line("M24 10V15M19.5 10.5V13.5M28.5 10.5V13.5", "#D98A3D", 2.4) +
      whiskers,
    colors: ["#FFE2B5", "#F5B36B"],
  },
  rabbit: {
    body: shape(
      "M13 15.5C8 9 8 1.5 12.5 1.5 17.5 1.5 20.5 6.5 21.5 12H26.5C27.5 6.5 30.5 1.5 35.5 1.5 40 1.5 40 9 35 15.5 42 18.5 45 23.5 45 30 45 40 36 46 24 46S3 40 3 30C3 23.5 6 18.5 13 15.5Z",
      "url(#a)",
    ),
    top: pair(shape("M15 13.5C11.5 9.5 10.5 4.5 13 4.5 16 4.5 18 8 18.5 12Z", "#FF9DBA")),
    colors: ["#F8F1FD", "#D6C3E8"],
  },
  bear: {
    body: `${pair(dot(9.5, 12, 7.5, "#9A6A48") + dot(9.5, 12, 4, "#F2C9A0"))}${shape("M24 7C37 7 45 17 45 28 45 39.5 36 46 24 46S3 39.5 3 28C3 17 11 7 24 7Z", "url(#a)")}`,
    top: dot(24, 35, 11, "#F7DDBF", 8.5),
    colors: ["#C99468", "#A87249"],
  },
};

/** An emoticon: a face by its features. */
export const drawEmoticon = (who: string, features: string) => drawFace(features, HEADS[who]);
