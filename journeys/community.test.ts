/*
 * Checks that feeds, a post's page and the bar of tabs agree with each other. Likes, comments and
 * deletions are made on a post's page, and then looked for in the feed it was opened from. `ask`
 * does things at the service directly, so that the module has to find out about them by itself.
 */
import { expect, type Phone, test } from "./phone.ts";

/**
 * The cookie makes the request that of reader 10001, without the module taking part.
 */
const ask = (phone: Phone, path: string, body: object) =>
  fetch(phone.address + path, {
    method: "POST",
    headers: { "content-type": "application/json", cookie: "ktguid=10001" },
    body: JSON.stringify(body),
  });

/** The button of the card or page in front that holds this text. */
const button = (phone: Phone, name: string | RegExp) =>
  phone.module.getByRole("button", { name }).filter({ visible: true });

test("what a reader does on a post's page shows in its feed", async ({ phone }) => {
  await phone.open("/community");
  await phone.tap("最新");
  // The count is part of the button's name. Seeing 663 here first makes the 664 after the way back
  // the work of the one like between them.
  await button(phone, "点赞 663").waitFor();
  await phone.tap("谁懂啊，真的谁懂啊");
  await phone.see("帖子评论");
  await phone.rest();
  await phone.tap(button(phone, "点赞 663").last());
  await phone.tap("回眸一顾，想看你的回复");
  await phone.tap("添加图片");
  await phone.page.getByRole("button", { name: "选择 1 张", exact: true }).tap();
  await button(phone, "查看图片 1").waitFor();
  await phone.module.locator("[contenteditable]").fill("看完了，来报到");
  await phone.tap("发表");
  await phone.see("发出去了哦");
  await phone.see("看完了，来报到");

  await phone.tap("返回");
  await phone.rest();
  await button(phone, "点赞 664").waitFor();
  await button(phone, "40").waitFor();

  await phone.tap("关注");
  await phone.see("热门标签");
  const followed = button(phone, "已关注");
  const count = await followed.count();
  // The name must match as a whole, because "已关注" contains "关注" too. With two followed before,
  // there must be three after the tap.
  await phone.tap(button(phone, /^关注$/).first());
  await expect(() => followed.count()).toBe(count + 1);
});

test("a post that is deleted while it is open closes its page, and leaves every feed", async ({ phone }) => {
  // The content travels as a text within the body, so it is turned into JSON here and once more in
  // `ask`.
  const content = JSON.stringify([{ type: 1, context: "写错了，一会儿就删", extend: {} }]);
  await ask(phone, "/api/v1/community/post/createPost", { content });
  await phone.open("/community?tabId=hubfollow");
  await phone.tap(phone.module.getByText("写错了，一会儿就删"));
  await phone.see("帖子评论");
  await phone.tap("分享");
  await phone.page.getByRole("button", { name: "删除帖子" }).tap();
  await phone.see("删除成功");
  await phone.see("我的关注");
  await expect(() => phone.module.getByText("写错了，一会儿就删").count()).toBe(0);

  await phone.tap("推荐");
  await phone.tap("最新");
  await phone.tap("谁懂啊，真的谁懂啊");
  await phone.see("帖子评论");
  await phone.rest();
  // The page in front is the last of the list, and the first digits of its address are the post's
  // id.
  const [postId] = /\d+/.exec((await phone.pages()).at(-1)!)!;
  await ask(phone, "/dev/deletePost", { postId });
  // The page knows nothing of the deletion until it is pulled down and asks again; then it has to
  // close.
  await phone.drag({ from: { x: 200, y: 300 }, to: { x: 200, y: 700 }, time: 300 });
  await phone.see("本周话题");
  await expect(() => phone.pages()).toHaveLength(1);
});

test("the tab that an address names shows in the bar, and stays as it is when the service's own come before it", async ({
  phone,
}) => {
  await phone.open("/community?tabId=authorposthub");
  const tab = phone.module.getByRole("tab", { name: "作家说", selected: true });
  await phone.module.getByRole("tab", { name: "书荒" }).waitFor();
  await phone.rest();
  const { x, width } = (await tab.boundingBox())!;
  // The whole tab must lie left of 390: one at 300 with a width of 64 ends at 364 and passes, one
  // at 340 ends at 404 and does not.
  expect.now(x + width).toBeLessThan(390);
  expect.now(await phone.requested("authorTabList")).toHaveLength(1);
  expect.now(await phone.requested("tabPostList")).toHaveLength(0);
});
