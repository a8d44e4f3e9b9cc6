import { expect, test } from "./phone.ts";
import { requests, scrollTo, tab } from "./store.ts";

test("a reader gets something new, waves a book off and says what they like", async ({ phone }) => {
  const names = tab(phone).getByRole("heading", { level: 3 });
  await phone.open("/store?catName=recommend");
  await phone.see("猜你喜欢");
  const [waved] = await names.allInnerTexts();
  await phone.tap(phone.module.getByLabel("不感兴趣").first());
  await phone.tap(phone.module.getByRole("button", { name: "不感兴趣" }).last());
  await expect.poll(() => names.allInnerTexts()).not.toContain(waved);

  await scrollTo(phone, "把喜好告诉小柚，推荐会更准确哦");
  await phone.tap("治愈");
  await phone.tap("提交1/3");
  await phone.see("推荐了8条新内容");
  await phone.see("你喜欢「治愈」");
  expect(await names.allInnerTexts()).not.toContain(waved);
  expect(await requests(phone, "savePreference")).toHaveLength(1);
  await scrollTo(phone, "上次浏览到这里，点击刷新");

  await phone.open("/store?catName=recommend", { user: "guest" }); // who gets nothing that was hers
  await phone.see("猜你喜欢");
  await scrollTo(phone, "到底啦，点击刷新");
  expect(await tab(phone).getByText("上次浏览到这里").count()).toBe(0);
});
