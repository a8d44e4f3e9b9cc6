import { expect, test } from "./phone.ts";
import { scrollTo, tab } from "./store.ts";

test("a reader gets something new, waves a book off and says what they like", async ({ phone }) => {
  const names = tab(phone).getByRole("link");
  await phone.open("/store?catName=recommend");
  await phone.see("猜你喜欢");
  const [waved] = await names.allInnerTexts();
  await phone.tap(phone.module.getByLabel("不感兴趣").first());
  await phone.tap(phone.module.getByRole("button", { name: "不感兴趣" }).last());
  await expect(() => names.allInnerTexts()).not.toContain(waved);

  await scrollTo(phone, "把喜好告诉小柚，推荐会更准确哦");
  await phone.tap("治愈");
  await phone.tap("提交1/3");
  await phone.see("推荐了8条新内容");
  await phone.see("你喜欢「治愈」");
  await expect(() => names.allInnerTexts()).not.toContain(waved);
  await expect(() => phone.requested("savePreference")).toHaveLength(1);
  await scrollTo(phone, "上次浏览到这里，点击刷新");

  await phone.open("/store?catName=recommend", { user: "guest" }); // who gets nothing that was hers
  await phone.see("猜你喜欢");
  await scrollTo(phone, "到底啦，点击刷新");
  expect.now(await tab(phone).getByText("上次浏览到这里").count()).toBe(0);

  const end = phone.module.getByText("到底啦，点击刷新");
  await end.scrollIntoViewIfNeeded();
  await phone.rest();
  const { x, y } = (await end.boundingBox())!;
  const page = await phone.host((host) => host.front.url);
  await phone.page.touchscreen.tap(x + 20, y + 5);
  await phone.page.waitForTimeout(150);
  await phone.page.touchscreen.tap(x + 20, y + 5); // the list has jumped: a book lies there
  await phone.see("推荐了8条新内容");
  expect.now(await phone.host((host) => host.front.url)).toBe(page);
});

test("a reader leafs through first chapters, and reads on in the app", async ({ phone }) => {
  const { module } = phone;
  await phone.open("/store?catName=recommend");
  await phone.tap(tab(phone).getByRole("link").nth(2));
  const shown = module.locator("[data-page]:not([inert])");
  const title = shown.getByRole("heading", { level: 2 });
  await phone.see("简介");
  const first = await title.innerText();
  await phone.drag({ from: { x: 320, y: 600 }, to: { x: 100, y: 600 } });
  await expect(() => title.innerText()).not.toBe(first);
  const second = await title.innerText();
  await expect(() => module.locator("[data-page]").count()).toBe(3); // only the books beside it

  // While the text is read, a finger that goes sideways turns no page.
  await phone.drag({ from: { x: 200, y: 700 }, to: { x: 200, y: 100 } });
  await phone.drag({ from: { x: 320, y: 600 }, to: { x: 100, y: 600 } });
  await expect(() => title.innerText()).toBe(second);
  await phone.tap(shown.getByRole("button", { name: "继续阅读" }));
  await phone.page.getByText("第三章").first().waitFor();
  await phone.see("加入书架成功");
});

test("a hot list shows its books in place of those before", async ({ phone }) => {
  const { module } = phone;
  await phone.open("/recommend/quick/read?books=%5B"); // whoever made that address
  await phone.see("简介");
  for (let i = 0; i < 4; i++) await phone.drag({ from: { x: 380, y: 150 }, to: { x: 10, y: 150 }, time: 80 });
  await phone.tap("热门榜单");
  await phone.tap("纯爱");
  const book = module.locator("[data-page]:not([inert])").getByRole("link").nth(2);
  const name = (await book.textContent())!; // also before the row is painted
  await phone.tap(book);
  await module.getByRole("heading", { level: 2, name }).waitFor();
  await phone.see("墨柚必读金榜-纯爱");
});

test("the next reader sees nothing of the feed before, also while the service fails", async ({ phone }) => {
  await phone.open("/store?catName=recommend", { user: "yearly" });
  await phone.see("猜你喜欢");
  await phone.fail("/api/v2/bookCity/recommend", "status");
  await phone.host((host) => host.change("user", "guest"));
  await tab(phone).getByText("出错了，请稍后再试").waitFor();
  await expect(() => tab(phone).getByRole("link").count()).toBe(0);
  await phone.heal();
  await phone.tap("点击重试");
  await phone.see("猜你喜欢");
});
