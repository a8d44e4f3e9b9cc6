import { expect, test } from "./phone.ts";

test("the main screen shows its tabs", async ({ phone }) => {
  await phone.open();
  await phone.tap("我的");
  expect((await phone.asked("onSelectTabbar")).length).toBe(1);
});
