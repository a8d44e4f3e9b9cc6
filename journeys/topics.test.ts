import { expect, type Phone, test } from "./phone.ts";

const button = (phone: Phone, name: string) =>
  phone.module.getByRole("button", { name, exact: true }).filter({ visible: true });

test("following a topic on its page shows wherever it is listed, and its name comes into the bar", async ({
  phone,
}) => {
  await phone.open("/community/taglist");
  await phone.see("古言白月光");
  const followed = await button(phone, "已关注").count();
  await phone.tap("古言白月光");
  await phone.see("写风雪夜归人");
  await phone.rest();
  await phone.tap(button(phone, "关注").first());
  await button(phone, "已关注").first().waitFor();

  const title = phone.module.getByRole("heading", { name: "古言白月光" });
  const opacity = () => title.evaluate((view) => Number(getComputedStyle(view).opacity));
  await expect(() => opacity()).toBe(0);
  await phone.drag({ from: { x: 200, y: 700 }, to: { x: 200, y: 400 }, time: 400 });
  await expect(() => opacity()).toBe(1);
  await phone.tap("最新");
  await phone.see("写风雪夜归人");

  await phone.tap("返回");
  await phone.rest();
  await expect(() => button(phone, "已关注").count()).toBe(followed + 1);
  await phone.tap("话题");
  await phone.tap("创建");
  await phone.see("暂无权限");

  await phone.open("/community/myfocus/taglist");
  await phone.see("(2)");
  await phone.see("条新帖");
  await phone.tap("古言白月光");
  await phone.see("写风雪夜归人");
});
