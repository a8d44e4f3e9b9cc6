/*
 * Opens two lists of books from the demo's addresses and follows them on two sides: what the
 * module shows, and what the host and the network get to hear. The first test goes from the list
 * to a book and back more than once, so its order matters. The other two watch when cover pictures
 * are requested, as the list scrolls and as the network goes and comes.
 */
import { expect, test } from "./phone.ts";

test("readers open a book, see its new cover, shelve another and wave a third off", async ({ phone }) => {
  const screen = () => phone.host((host) => host.front.url);
  await phone.open("/velt/demo?section=book_items");
  await phone.tap("红楼梦");
  await expect(screen).toMatch(/^\/book\/\d+\?recommandStr=service_\d+$/);
  await phone.host((host) => host.back());
  await phone.host((host) => host.news.updateCover!(host));
  await expect(() => phone.module.locator('img[src*="|t/"]').count()).toBe(1);

  await phone.tap("加书架");
  await phone.tap("阅读");
  await expect(screen).toMatch(/^\/book\/\d+\/0\?recommandStr=/);
  // The first run of digits is the book's id, since the page's address starts with it:
  // "/book/12/0?recommandStr=..." gives "12". Reading must not shelve the book a second time.
  const [, bookId] = /(\d+)/.exec(await screen())!;
  await expect(() => phone.asked(`/bookshelf/addBatch?bookIds=${bookId}`)).toHaveLength(1);
  await phone.host((host) => host.back());

  await phone.tap(phone.module.getByRole("button", { name: "不感兴趣" }).first());
  await phone.tap("我已读过");
  const reported = async () => (await phone.asked("bi.report")).map(({ data }) => data.uiname);
  await expect(reported).toContain("readed");
});

test("covers are asked for once, shortly before they are seen", async ({ phone }) => {
  const asked: string[] = [];
  // A request for anything but a cover gives null, which adds nothing.
  phone.page.on("request", (request) => asked.push(...(/c_\d+\/180.*webp/.exec(request.url()) ?? [])));
  await phone.open("/velt/demo?section=book_layouts");
  await phone.see("红楼梦");
  await phone.rest();
  const covers = phone.module.locator("img[data-src]");
  const count = await covers.count();
  expect.now(asked.length).toBeLessThan(count);
  await covers.last().scrollIntoViewIfNeeded();
  await covers.first().scrollIntoViewIfNeeded();
  await phone.rest();
  // A set drops repeats, so equal lengths mean that scrolling to the end and back asked for no
  // cover twice.
  expect.now(asked).toHaveLength(new Set(asked).size);
});

test("covers that the network kept away come with the next network", async ({ phone }) => {
  phone.expectedErrors.push(/dynamically imported/); // an app has the module's files at hand, here the shelf's may miss
  await phone.open("/velt/demo?section=book_layouts");
  const cover = phone.module.locator("img[data-src]").last();
  await cover.waitFor({ state: "attached" });
  // The network must go before the scroll, as it is the scroll that makes the cover load.
  await phone.page.context().setOffline(true);
  await cover.scrollIntoViewIfNeeded();
  await expect(() => cover.getAttribute("src")).toMatch(/^data:/);
  await phone.page.context().setOffline(false);
  await expect(() => cover.getAttribute("src")).toMatch(/webp$/);
});
