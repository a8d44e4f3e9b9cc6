/*
 * Taps a control, waits for what it opens and goes back, several times over, then takes medians.
 * The module does this for a page, a sheet and a dialog in turn, while the baseline opens one
 * empty view and uses its two figures for all five rows.
 */
import { measure, median } from "../measure.ts";
import { type Opening, tapAndWatch } from "../opening.ts";
import type { Phone } from "../phone.ts";

const TIMES = 5;

/** Opens it several times. The later ones count, when its code has loaded and has been in use. */
async function openOften(phone: Phone, control: string) {
  const openings: Opening[] = [];
  for (let i = 0; i < TIMES; i++) {
    // What opens is recognised by the same attribute in all cases, the baseline included.
    openings.push(await tapAndWatch(phone, control, "[data-at]"));
    await phone.back();
  }
  // Two of the five openings are left out. Of the other three the median is the middle one: 40, 30
  // and 70 ms give 40.
  const counted = openings.slice(2);
  return {
    firstFrame: median(counted.map(({ firstFrame }) => firstFrame)),
    longestFrame: median(counted.map(({ longestFrame }) => longestFrame)),
  };
}

export default measure({
  rows: {
    page: { name: "tap to the first frame of a pushed page", unit: "ms" },
    sheet: { name: "opening a sheet: first frame", unit: "ms", atMost: 50 },
    sheetMoves: { name: "opening a sheet: longest frame", unit: "ms", atMost: 32 },
    dialog: { name: "opening a dialog: first frame", unit: "ms", atMost: 50 },
    dialogMoves: { name: "opening a dialog: longest frame", unit: "ms", atMost: 32 },
  },
  async module(phone) {
    await phone.open("/velt/demo?section=pages");
    const page = await openOften(phone, "text=/rank?bookType=1");
    await phone.open("/velt/demo?section=modals");
    const sheet = await openOften(phone, "text=底部弹窗");
    const dialog = await openOften(phone, "text=对话框");
    // The page's longest frame is found as well, but has no row.
    return {
      page: page.firstFrame,
      sheet: sheet.firstFrame,
      sheetMoves: sheet.longestFrame,
      dialog: dialog.firstFrame,
      dialogMoves: dialog.longestFrame,
    };
  },
  async baseline(phone) {
    await phone.run("blank", "showOpener");
    const { firstFrame, longestFrame } = await openOften(phone, "button");
    return {
      page: firstFrame,
      sheet: firstFrame,
      sheetMoves: longestFrame,
      dialog: firstFrame,
      dialogMoves: longestFrame,
    };
  },
});
