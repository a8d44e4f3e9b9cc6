import { expect, test } from "./phone.ts";

test("a book that is waved off gives its place to another, or to those below it", async ({ phone }) => {
  await phone.open("/velt/demo?section=transitions");
  const names = phone.module.getByRole("heading", { level: 3 });
  await names.nth(12).waitFor();
  const before = await names.allInnerTexts();
  const waveOff = async (index: number, reason: string) => {
    await phone.tap(names.nth(index).locator("xpath=..").getByRole("button"));
    await phone.module.getByText(reason).dblclick(); // as hasty readers do
  };

  await waveOff(3, "不感兴趣");
  await expect.poll(() => names.allInnerTexts()).toEqual(before.with(3, expect.not.stringMatching(before[3]!)));
  const after = await names.allInnerTexts();
  await waveOff(11, "我已读过");
  await expect.poll(() => names.allInnerTexts()).toEqual(after.toSpliced(11, 1));
  const { data: served } = await (await fetch(`${phone.address}/dev/requests`)).json();
  expect(served.filter(({ url }: { url: string }) => url.endsWith("/recommendNeg"))).toHaveLength(2);
});
