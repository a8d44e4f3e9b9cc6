import { expect, type Phone, test } from "./phone.ts";

const field = (phone: Phone) => phone.module.getByRole("searchbox");

/** The words for which the service was asked, in their order. */
async function searched(phone: Phone, path: string) {
  const requests = await phone.requested(`${path}?`);
  return requests.map((url) => new URL(url, phone.address).searchParams.get("keyword"));
}

test("a reader types pinyin, takes a suggestion, searches, narrows what was found and opens a book", async ({
  phone,
}) => {
  const screen = () => phone.host((host) => host.front.url);
  await phone.open("/search");
  await phone.see("热门搜索");
  await phone.tap(field(phone));
  await phone.compose("yi", "yi pin", "一品");
  await phone.see("小说");
  await expect(() => searched(phone, "/getAssociation")).toEqual(["一品"]);
  await phone.tap("一品仵作");
  await expect(screen).toMatch(/^\/book\/\d+$/);
  await phone.host((host) => host.back());

  await expect(() => field(phone).evaluate((field) => field === document.activeElement)).toBe(true);
  await field(phone).press("Enter");
  await phone.see("加书架");
  await phone.tap("筛选");
  await phone.tap("完结");
  await phone.tap("确定");
  await phone.tap("按更新");
  await phone.tap(phone.module.getByRole("link", { name: "一品仵作" }).filter({ visible: true }).last());
  await expect(screen).toMatch(/^\/book\/\d+$/);
  await phone.host((host) => host.back());

  await phone.tap("清除");
  await phone.see("热门搜索");
  const long = "一二三四五六七八九十".repeat(3);
  for (const word of [long, "24/7", "A&B #1", "C++ 50%"]) {
    await field(phone).fill(word);
    await field(phone).press("Enter");
    await phone.see("暂无搜索结果");
  }
  await expect(async () => (await searched(phone, "/getResult")).slice(-3)).toEqual(["24/7", "A&B #1", "C++ 50%"]);
  await phone.tap("清除");
  const history = phone.module.locator("section", { hasText: "搜索历史" }).getByRole("button");
  await expect(() => history.allInnerTexts()).toContain("24/7");
  await expect(async () => (await history.allInnerTexts()).slice(1, 5)).toEqual(["C++ 50%", "A&B #1", "24/7", long]);

  // The long word leaves room for the way to the others.
  const more = (await phone.module.getByRole("button", { name: "展开全部" }).boundingBox())!;
  const next = (await phone.module.getByRole("heading", { name: "热门搜索" }).boundingBox())!;
  expect.now(more.y + more.height).toBeLessThan(next.y);
});

test("a book is picked for a book list, and the search stays below", async ({ phone }) => {
  await phone.open("/booklist/7/search");
  await phone.see("或从书架添加");
  await field(phone).fill("一品仵作");
  await field(phone).press("Enter");
  await phone.tap(phone.module.getByRole("link", { name: "一品仵作" }));
  await expect(() => phone.pages()).toEqual([
    "/booklist/7/search",
    expect.stringMatching(/^\/booklist\/7\/book\/\d+\/add\?from=search$/),
  ]);
});

test("results say whom the present reader follows", async ({ phone }) => {
  const logIn = (user: "guest" | "reader") => phone.host((host, user) => host.change("user", user), user);
  await phone.open("/search?keyword=曹雪芹");
  await phone.tap("关注");
  await phone.see("关注作家成功");
  await logIn("guest");
  await phone.module.getByRole("button", { name: "关注" }).waitFor();
  await logIn("reader");
  await phone.see("已关注");
});

test("what is said about a character leads to them, not to the book below", async ({ phone }) => {
  await phone.open("/search?keyword=沈昭宁");
  await phone.tap("十年不败的女将军，最怕的是嫁衣的盘扣。");
  await expect(() => phone.requested("/role/getRoleInfo")).toHaveLength(1);
});

test("suggestions that can't be loaded over the results are tried again", async ({ phone }) => {
  await phone.open("/search?keyword=一品");
  await phone.see("一品仵作");
  await phone.fail("/api/v2/search/getAssociation", "offline");
  await phone.tap(field(phone));
  await phone.see("出错了，请稍后再试");
  await phone.heal();
  await phone.tap("点击重试");
  await phone.see("一品仵作");
});

test("the history knows what was looked for on a later page", async ({ phone }) => {
  await phone.open("/search?keyword=电梯");
  await phone.tap("破镜重圆");
  await phone.see("破镜重圆的好故事都在这里");
  await phone.tap("取消");
  await phone.see("电梯里的十七秒");
  await phone.tap("清除");
  const history = phone.module.locator("section", { hasText: "搜索历史" }).getByRole("button");
  await expect(async () => (await history.allInnerTexts()).slice(1, 3)).toEqual(["破镜重圆", "电梯"]);
});
