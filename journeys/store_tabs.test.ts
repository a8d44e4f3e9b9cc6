import { expect, test } from "./phone.ts";
import { scrollTo, tab } from "./store.ts";

test("the membership tab comes with the second opening, and follows whoever logs in", async ({ phone }) => {
  const membership = phone.module.getByRole("tab", { name: "会员" });
  await phone.open("/store?catName=index", { user: "guest" });
  await phone.see("一品红文");
  expect.now(await membership.count()).toBe(0);
  await phone.open("/_main", { user: "guest" });
  await phone.tap(membership);
  await phone.see("未登录");
  await phone.see("女生完结");
  await phone.tap("我的会员");
  await phone.page.getByRole("button", { name: "月下听风" }).tap();
  await expect(() => phone.pages()).toContain("/my/upgraded/membership?origin=store");
  await phone.tap("返回");
  await phone.see("月下听风");
  await tab(phone).getByText("女生完结").waitFor({ state: "detached" }); // she has what it offers
  await phone.see("锦衣卫大人请留步"); // of the list that the service sent to the guest
  await scrollTo(phone, "最近完结");
});

test("who has looked at the membership finds its tab on the way back to the store", async ({ phone }) => {
  await phone.open("/store?catName=index");
  await phone.see("一品红文");
  await phone.open();
  await phone.tap("0元开通");
  await expect(() => phone.requested("popWindowBooks")).toHaveLength(1); // what it says to who leaves
  await phone.rest();
  await phone.tap("返回");
  await phone.tap(phone.module.getByRole("button", { name: /退出$/ })); // the page asks whether they are sure
  await phone.tap(phone.module.getByRole("tab", { name: "书架" }));
  await phone.tap(phone.module.getByRole("tab", { name: "书城" }));
  await phone.module.getByRole("tab", { name: "会员", exact: true, selected: true }).waitFor();
  await phone.see("会员都在读");
});

test("a log-in leaves readers where they have scrolled to", async ({ phone }) => {
  await phone.open("/store?catName=index", { user: "guest" });
  const place = await scrollTo(phone, "影视出版");
  await phone.rest();
  const { y } = (await place.boundingBox())!;
  const homes = async () => (await phone.requested("/bookCity/index")).length;
  const before = await homes();
  await phone.host((host) => host.change("user", "reader"));
  await expect(homes).toBeGreaterThan(before);
  await phone.rest();
  expect.now(Math.abs((await place.boundingBox())!.y - y)).toBeLessThan(60);
});

test("romance goes on with new books where pure love ends", async ({ phone }) => {
  await phone.open("/store?catName=yqTab");
  await scrollTo(phone, "新书抢先读");
  await phone.tap("纯爱");
  await scrollTo(phone, "哼哼，小柚也是有底线的");
  await expect(() => phone.requested("getNewBookReadInfo")).not.toEqual([]);
  await expect(() => phone.requested("getTabStaticInfo?type=2")).toHaveLength(2);
});

test("a tab that is only passed on the way to another does not count as seen", async ({ phone }) => {
  const pages = async () => {
    const events = (await phone.asked("bi.report")).map(({ data }) => data.event_id);
    return events.filter((event) => event.startsWith("zq_P_bookstore_")).reverse();
  };
  await phone.open("/store?catName=yqTab");
  await phone.see("主编力荐");
  const expected = ["zq_P_bookstore_yqTab"];
  for (const [label, name] of Object.entries({ 纯爱: "caTab", 精选: "index" })) {
    await phone.tap(phone.module.getByRole("tab", { name: label }));
    expected.push(`zq_P_bookstore_${name}`);
    await expect(pages).toEqual(expected);
  }
});

test("a reminder that comes late leaves readers alone on another tab, and comes again in the store", async ({
  phone,
}) => {
  const remind = () => phone.host((host) => host.sendEvent("storeVeltPopup"));
  await phone.open("/_main", { user: "ending" });
  await phone.see("一品红文");
  await phone.fail("/api/v1/superMember/popWindowBooks", "slow");
  await remind();
  await phone.tap(phone.module.getByRole("tab", { name: "书架" }));
  await expect(() => phone.asked("popWindowBooks")).toHaveLength(2); // the request, and the report on its answer
  await phone.heal();
  await phone.tap(phone.module.getByRole("tab", { name: "书城" }));
  await remind();
  await phone.see("您的会员即将到期，将无法享以下作品畅读");
});
