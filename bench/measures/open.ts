import { measure } from "../measure.ts";
import { tapAndWatch } from "../opening.ts";
import type { Phone } from "../phone.ts";

/** The second time counts, when the code has loaded. */
async function openAgain(phone: Phone, control: string) {
  await tapAndWatch(phone, control, "[data-at]");
  await phone.back();
  const opening = await tapAndWatch(phone, control, "[data-at]");
  await phone.back();
  return opening;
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
    const page = await openAgain(phone, "text=/rank?bookType=1");
    await phone.open("/velt/demo?section=modals");
    const sheet = await openAgain(phone, "text=底部弹窗");
    const dialog = await openAgain(phone, "text=对话框");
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
    const { firstFrame, longestFrame } = await openAgain(phone, "button");
    return {
      page: firstFrame,
      sheet: firstFrame,
      sheetMoves: longestFrame,
      dialog: firstFrame,
      dialogMoves: longestFrame,
    };
  },
});
