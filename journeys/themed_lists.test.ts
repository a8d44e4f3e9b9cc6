import { expect, type Phone, test } from "./phone.ts";
import { scrollTo } from "./store.ts";

const up = { from: { x: 200, y: 750 }, to: { x: 200, y: 250 } };

/** Opens a page by something in the store, looks for what it shows, and goes back. */
async function visit(phone: Phone, [label, page, text]: string[]) {
  await phone.tap(phone.module.getByRole("button", { name: label, exact: true }).and(phone.reachable).first());
  await expect(() => phone.pages()).toContain(page);
  await phone.see(text!);
  await phone.tap("返回");
  await phone.rest();
}

test("every entrance of the store leads to its list and back", async ({ phone }) => {
  await phone.open("/store?catName=index");
  for (const entrance of [
    ["排行", "/rank?rankId=yup_zq_hyyd_a", "往期"],
    ["完结", "/store/finished", "精选完结"],
    ["连载", "/store/member-serial", "查看全部榜单"],
    ["免费", "/store/free", "新书免费"],
    ["标签", "/tags?tagId=2", "热门标签"],
    ["新书", "/store/newbook", "新鲜上架"],
    ["出版", "/store/publication", "今日推荐"],
  ])
    await visit(phone, entrance);
  await phone.tap(phone.module.getByRole("tab", { name: "言情" }));
  await visit(phone, ["古言", "/store/love?name=ancientLove", "小编私藏"]);
  await phone.tap(phone.module.getByRole("tab", { name: "纯爱" }));
  await visit(phone, ["古纯", "/store/plove?name=cagcTab", "精选榜单"]);
});

test("the books of a tag are narrowed down; a choice that could not be loaded is tried again", async ({ phone }) => {
  await phone.open("/tag/10015?finishOrVip=1");
  await phone.see("没有相关作品，试试其他组合吧");
  await phone.fail("/api/v2/tag/list", "status");
  phone.expectedErrors.push(/500/);
  await phone.tap("完结");
  await phone.see("出错了，请稍后再试");
  await phone.heal();
  await phone.tap("点击重试");
  const summary = phone.module.getByRole("button", { name: "筛选" });
  await phone.see("水浒传");
  await phone.drag(up);
  await phone.tap(summary);
  await summary.waitFor({ state: "hidden" });
  await expect(async () => (await phone.requested("/tag/list")).at(-1)).toContain("finishOrVip=2");
});

test("a swipe past the last of a tag's own tags leads to the next tag", async ({ phone }) => {
  await phone.open("/rank?tagId=-10304&subTagId=-10006");
  await phone.see("往期");
  await phone.drag({ from: { x: 340, y: 600 }, to: { x: 60, y: 600 } });
  await phone.module.getByRole("tab", { name: "纯爱", selected: true }).waitFor();
});

test("tags scroll along with the names of their groups", async ({ phone }) => {
  await phone.open("/tags");
  const current = phone.module.locator("[aria-current=true]");
  await phone.see("美食");
  await phone.module.getByRole("heading", { name: "情节" }).waitFor();
  await phone.tap(phone.module.getByRole("button", { name: "情节", exact: true }));
  await expect(() => current.textContent()).toBe("情节");
  await phone.drag({ from: up.to, to: up.from });
  await expect(() => current.textContent()).toBe("题材");
});

test("new books in another order leave the sections above them as they are", async ({ phone }) => {
  await phone.open("/newbook?name=caTab");
  await phone.see("新鲜上架");
  await scrollTo(phone, "最近更新");
  await phone.tap(phone.module.getByRole("button", { name: "最近更新" }));
  await expect(() => phone.requested("rankType=2&pageIndex=1")).toHaveLength(1);
  await expect(() => phone.requested("newBookStaticInfo?type=2")).toHaveLength(1);

  const newest = phone.module.getByRole("button", { name: "最新上架" });
  await newest.evaluate((button) => button.scrollIntoView());
  const place = await newest.boundingBox();
  await phone.fail("/api/v2/bookCity/newBookRankInfo", "status");
  phone.expectedErrors.push(/500/);
  await phone.tap(newest);
  await phone.see("出错了，请稍后再试");
  expect.now(await newest.boundingBox()).toEqual(place);
});

test("what members read for free is told until the reader closes it; the way to the membership stays", async ({
  phone,
}) => {
  const notice = phone.module.getByText("以下精选连载书会员免费读");
  await phone.open("/store/member-serial", { user: "guest" });
  await notice.waitFor();
  await phone.tap("关闭");
  await notice.waitFor({ state: "detached" });
  await phone.open("/store/member-serial", { user: "guest" });
  await phone.see("会员免费读");
  await phone.rest();
  expect.now(await notice.count()).toBe(0);
});
