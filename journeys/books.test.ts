import { expect, test } from "./phone.ts";

test("readers open a book, shelve another and wave a third off", async ({ phone }) => {
  const screen = () => phone.host((host) => host.front.url);
  await phone.open("/velt/demo?section=book_items");
  await phone.tap("红楼梦");
  await expect.poll(screen).toMatch(/^\/book\/\d+\?recommandStr=service_\d+$/);
  await phone.host((host) => host.back());

  await phone.tap("加书架");
  await phone.tap("阅读");
  await expect.poll(screen).toMatch(/^\/book\/\d+\/0\?recommandStr=/);
  expect(await phone.asked("/bookshelf/addBatch")).toHaveLength(1);
  await phone.host((host) => host.back());

  await phone.tap(phone.module.getByRole("button", { name: "不感兴趣" }).first());
  await phone.tap("我已读过");
  const reported = async () => (await phone.asked("bi.report")).map(({ data }) => data.uiname);
  await expect.poll(reported).toContain("readed");
});

test("covers are asked for once, shortly before they are seen, and again when they change", async ({ phone }) => {
  const asked: string[] = [];
  phone.page.on("request", (request) => asked.push(...(/c_\d+\/180.*webp.*/.exec(request.url()) ?? [])));
  await phone.open("/velt/demo?section=book_layouts");
  await phone.see("红楼梦");
  await phone.rest();
  const covers = phone.module.locator("img[data-src]");
  expect(asked.length).toBeLessThan(await covers.count());
  await covers.last().scrollIntoViewIfNeeded();
  await covers.first().scrollIntoViewIfNeeded();
  await phone.rest();
  expect(asked).toHaveLength(new Set(asked).size);

  await phone.tap("西游记");
  await expect.poll(() => phone.host((host) => host.front.isNative)).toBe(true);
  await phone.host((host) => host.back());
  await phone.host((host) => host.news.updateCover!(host));
  await expect.poll(() => asked.filter((url) => /t\/\d/.test(url))).toHaveLength(1);
});
