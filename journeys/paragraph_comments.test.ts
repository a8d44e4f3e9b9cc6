import { expect, type Phone, test } from "./phone.ts";

/** Opens the comments of a paragraph, and gives the button in the app's reader that counts them. */
async function openSheet(phone: Phone, paragraph: string, settings = {}) {
  await phone.open("/_main", settings);
  await phone.host((host) => void host.open("/book/1/1"));
  const counter = phone.page.getByRole("button", { name: paragraph });
  await phone.tap(counter);
  await phone.see("热评");
  return counter;
}

test("a reader writes of a paragraph, leaves a mood, and finds both in the app's reader", async ({ phone }) => {
  const counter = await openSheet(phone, "第3段段评");
  const count = async () => Number(await counter.innerText());
  const before = await count();
  await phone.tap("回眸一顾，想看你的回复");
  await phone.module.getByRole("textbox").waitFor();
  await phone.page.keyboard.type("橘子味的休眠舱");
  await phone.tap("发表");
  await phone.see("橘子味的休眠舱");

  const mood = (name: string) => phone.module.getByRole("button", { name, exact: true });
  await phone.tap("心情");
  await phone.tap(mood("惊了"));
  await phone.tap(mood("甜滋滋"));
  await expect(() => mood("惊了").getAttribute("aria-pressed")).toBe("false");
  await phone.page.waitForTimeout(700); // a sooner second tap is play, and takes nothing back
  await phone.tap(mood("甜滋滋"));
  await phone.tap(mood("哈哈哈"));
  await phone.tapAt(200, 200); // beside the bar
  await mood("哈哈哈").waitFor({ state: "detached" });
  await phone.tap(phone.module.getByRole("tab", { name: "哈哈哈" }));
  await phone.see("刚刚");

  await phone.drag({ from: { x: 200, y: 300 }, to: { x: 200, y: 380 } });
  await expect(() => phone.module.getByRole("dialog", { name: "段评" }).count()).toBe(1);
  await phone.drag({ from: { x: 200, y: 300 }, to: { x: 200, y: 450 } });
  await phone.tap("我知道了");
  await expect(() => phone.host((host) => host.front.url)).toBe("/book/1/1");
  await expect(() => count()).toBe(before + 2);
  await expect(() => phone.asked("reloadSummaries")).toHaveLength(1);
  await expect(() => phone.asked("pauseReadParagraph")).toHaveLength(1);

  await phone.tap(counter); // without the guide, and without news for the app
  await phone.see("橘子味的休眠舱");
  await phone.rest();
  await phone.tapAt(200, 10);
  await expect(() => phone.host((host) => host.front.url)).toBe("/book/1/1");
  await expect(async () => (await phone.asked("pauseReadParagraph")).length).toBe(2);
  await expect(() => phone.asked("reloadSummaries")).toHaveLength(1);
});

test("a mood that the service refuses is taken back, and a list that fails can be tried again", async ({ phone }) => {
  await openSheet(phone, "第1段段评", { platform: "android" });
  await phone.fail("/api/v1/comment/likeEmotion", "code");
  await phone.fail("/api/v1/comment/getEmotionListById", "code");
  await phone.tap("心情");
  await phone.tap(phone.module.getByRole("button", { name: "甜滋滋" }));
  await phone.tapAt(200, 200);
  await phone.module.getByRole("button", { name: "心情", exact: true }).waitFor();

  await phone.tap(phone.module.getByRole("tab", { name: "甜滋滋" }));
  await phone.see("点击重试");
  await phone.heal();
  await phone.tap("点击重试");
  await phone.see("昨天");
  await phone.tap("关闭段评");
  await expect(() => phone.host((host) => host.front.url)).toBe("/book/1/1");
  expect.now(await phone.asked("reloadSummaries")).toEqual([]);
});
