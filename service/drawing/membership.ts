/*
 * Draws the pictures of a membership from one table of sizes and colours. `membershipLook` turns a
 * file name into a key of that table, and `drawMembership` draws the entry. It returns as soon as
 * a look is complete: tall backgrounds after their discs, titles without colours after their
 * words, cards after a panel and a name, while the coupon goes on to its offer.
 */
import { Dice } from "../dice.ts";
import { n, Pen } from "./pen.ts";
import { FACES } from "./title.ts";

/** Each picture's size, its colours from the top down, and that of its words. */
const LOOKS = {
  normal_bg: [375, 812, "#ff6f96 #ffa9c6 #ffe3ec00", "#ffffff"],
  year_bg: [375, 812, "#c9a467 #e6cda1 #f8efe000", "#ffffff"],
  normal_title_bg: [311, 152, "", "#ffffff"],
  year_title_bg: [311, 152, "", "#ffffff"],
  old_title_bg: [343, 180, "#ffc6da #ffeaf1 #ff86ab #ff86ab", "#c23a66"],
  old_year_title_bg: [343, 180, "#f3d9a6 #fbf0d9 #e6cda1 #e6cda1", "#67553d"],
  coupon: [280, 308, "#ff7fa3 #ffd3e0", "#ffffff"],
} as const;

type Look = keyof typeof LOOKS;

/** The membership's card, what lies behind it, and its coupon. */
export function drawMembership(look: Look) {
  const [width, height, colours, ink] = LOOKS[look];
  const pen = new Pen(width, height, new Dice(look));
  // An empty list of colours leaves `paint` empty as well, which further down marks a title that
  // is words alone.
  const paint = colours && pen.fade(...colours.split(" "));
  const say = (text: string, x: number, y: number, size: number, more = "") =>
    pen.mark(
      `<text x="${n(x)}" y="${n(y)}" font-size="${size}" fill="${ink}" font-family="${FACES.song}" ${more}>${text}</text>`,
    );
  // The height keeps out the titles, whose names end in `_bg` too: `year_title_bg` is only 152
  // high.
  if (look.endsWith("_bg") && height > 800) {
    pen.fill(paint);
    for (let i = 0; i < 9; i++) {
      const [x, y, reach] = [pen.dice.roll() * width, pen.dice.roll() * 420, 30 + pen.dice.roll() * 90];
      pen.mark(`<circle cx="${n(x)}" cy="${n(y)}" r="${n(reach)}" fill="#fff" opacity=".09"/>`);
    }
    return pen.svg();
  }
  const name = look.includes("year") ? "vuzuz年卡" : "vuzuz会员";
  if (!paint) {
    say(name, 24, 32, 26, 'font-weight="700"');
    return pen.svg();
  }
  pen.box(0, 0, width, height, paint, 'rx="20"');
  pen.mark(`<circle cx="${width - 90}" cy="60" r="90" fill="#fff" opacity=".3"/>`);
  if (look !== "coupon") {
    say(name, 20, 44, 20, 'font-weight="700"');
    return pen.svg();
  }
  const centred = 'text-anchor="middle" font-weight="700"';
  say("欢迎回来", width / 2, 66, 26, centred);
  pen.box(30, 96, width - 60, 110, "#ffffff", 'rx="12"');
  // Marked directly, because `say` would write in the look's ink, which is white here like the
  // box.
  pen.mark(
    `<text x="${width / 2}" y="152" font-size="34" fill="#e2456f" font-family="${FACES.song}" ${centred}>最高抵20元</text>`,
  );
  pen.mark(
    `<text x="${width / 2}" y="184" font-size="14" fill="#e2456f" font-family="${FACES.song}" text-anchor="middle">会员优惠券 · 7天内有效</text>`,
  );
  return pen.svg();
}

/** Which look a picture's file name stands for, such as "1360_upgraded_membership_year_title_bg.png". */
export function membershipLook(name: string) {
  // "_old_membership_year_title_bg.png" gives `old_year_title_bg`. A name that does not match
  // leaves `age` and `look` undefined, and so the result.
  const [, age, look] = /_(upgraded|old)_membership_(\w+)\.png$/.exec(name) ?? [];
  const found = age === "old" ? `old_${look}` : look;
  return found && found in LOOKS ? (found as Look) : undefined;
}
