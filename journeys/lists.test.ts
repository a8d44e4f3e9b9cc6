import { expect, type Phone, test } from "./phone.ts";
import { tab } from "./store.ts";

const up = { from: { x: 200, y: 760 }, to: { x: 200, y: 160 } };
const down = { from: { x: 200, y: 260 }, to: { x: 200, y: 460 } };
const left = { from: { x: 330, y: 600 }, to: { x: 60, y: 600 } };
const right = { from: left.to, to: left.from };

/** The pages of comments that the service was asked for. */
async function pages(phone: Phone) {
  const requests = await phone.requested("demo/comments?");
  return requests.map((url) => /pageIndex=(\d+)/.exec(url)![1]).join();
}

test("a list pages on near its end, and begins anew when it is pulled", async ({ phone }) => {
  const scrollTo = (top: number) =>
    phone.module.evaluate(({ ownerDocument }, top) => {
      for (const view of ownerDocument.querySelectorAll("*")) view.scrollTop = top;
    }, top);
  await phone.open("/velt/demo?section=lists");
  await phone.tap("一页一页");
  await phone.see("南风知意");
  await scrollTo(1e6);
  await expect(() => pages(phone)).toBe("1,2");
  await scrollTo(0);
  await phone.drag(down);
  await expect(() => pages(phone)).toBe("1,2,1");
});

test("pictures that a bad network has lost come when the list is pulled", async ({ phone }) => {
  let isBad = true;
  await phone.page.route("**/pictures/avatar/**", (route) => (isBad ? route.abort() : route.continue()));
  await phone.open("/book/5/comments");
  const heads = () =>
    phone.module
      .locator("article img[src*=avatar]")
      .evaluateAll((all) =>
        all.map((it) => (it as HTMLImageElement).naturalWidth > 0 && it.checkVisibility({ visibilityProperty: true })),
      );
  await expect(heads).toContain(false);
  isBad = false;
  await phone.drag(down);
  await expect(heads).not.toContain(false);
});

test("what grows above the screen does not push the rows in sight", async ({ phone }) => {
  await phone.open("/velt/demo?section=lists");
  await phone.tap("一页一页");
  await phone.see("南风知意");
  await phone.drag(up);
  const rowInSight = () =>
    phone.module.getByRole("article").evaluateAll((rows) => {
      const row = rows.find((row) => row.getBoundingClientRect().bottom > 400)!;
      return { text: row.textContent, top: row.getBoundingClientRect().top };
    });
  const before = await rowInSight();
  await phone.module.getByRole("heading", { name: "书友说" }).evaluate((lead) => {
    lead.style.height = "400px";
  });
  await phone.rest();
  const after = await rowInSight();
  expect.now(after.text).toBe(before.text);
  expect.now(after.top).toBeCloseTo(before.top, -1);
});

test("a log-in leaves the row in sight where it is, though others have come above it", async ({ phone }) => {
  await phone.open("/book/5/comments", { user: "guest" });
  await phone.tap("最新");
  await phone.see("且听风吟");
  const list = phone.module.locator("[data-scroller]:not([inert] *)").filter({ visible: true }).first();
  for (let step = 0; step < 4; step++) {
    await list.evaluate((view) => void (view.scrollTop += 700));
    await phone.rest();
  }
  /** The text of the first whole row in sight, and where it stands. */
  const inSight = () =>
    list.evaluate((view) => {
      const rows = [...view.querySelectorAll("article")];
      const row = rows.find((row) => row.getBoundingClientRect().top > view.getBoundingClientRect().top + 60)!;
      return [row.textContent, Math.round(row.getBoundingClientRect().top)];
    });
  const before = await inSight();
  const top = await list.evaluate((view) => view.scrollTop);
  const headers = { "content-type": "application/json", cookie: "ktguid=10002" };
  for (const content of ["刚来的一条", "又来一条", "再来一条"]) {
    const body = JSON.stringify({ bookId: "5", content });
    await fetch(`${phone.address}/api/v3/comment/addComment`, { method: "POST", headers, body });
  }
  await phone.host((host) => host.change("user", "reader"));
  await expect(() => list.evaluate((view) => view.scrollTop)).toBeGreaterThan(top + 100);
  await phone.rest();
  await expect(() => inSight()).toEqual(before);
});

test("a long list jumps to where no row has been yet, and goes back from there without a jerk", async ({ phone }) => {
  await phone.open("/velt/demo?section=lists");
  await phone.tap("两千条");
  await phone.see("南风知意");
  /** Moves the list, and tells where that leaves the row that was in the middle of the screen. */
  const scrollBy = (way: number) =>
    phone.module.evaluate(async ({ ownerDocument }, way) => {
      const rowInSight = () => ownerDocument.elementFromPoint(200, 400)!.closest("article");
      const row = rowInSight()!;
      const before = row.getBoundingClientRect().top;
      let list = row.parentElement!;
      while (list.scrollHeight === list.clientHeight || getComputedStyle(list).overflowY !== "auto")
        list = list.parentElement!;
      list.scrollTop += way;
      await new Promise((done) => setTimeout(done, 400)); // until those beyond the screen are there, too
      return { isCovered: !!rowInSight(), moved: before - row.getBoundingClientRect().top };
    }, way);
  expect.now((await scrollBy(100_000)).isCovered).toBe(true);
  for (let step = 0; step < 5; step++) expect.now((await scrollBy(-250)).moved).toBeCloseTo(-250, -1);
});

test("each tab keeps its place under a header that scrolls away", async ({ phone }) => {
  const selected = () => phone.module.getByRole("tab", { selected: true }).first().innerText();
  const place = (name: string) =>
    phone.module
      .getByRole("tabpanel")
      .nth(name === "推荐" ? 0 : 1)
      .evaluate((page) => page.firstElementChild!.scrollTop);
  await phone.open("/velt/demo?section=tabs");
  await phone.tap("页头收起");
  await phone.see("南风知意");
  await phone.drag(up);
  const before = await place("推荐");
  expect.now(before).toBeGreaterThan(300);

  await phone.drag(left);
  await expect(() => selected()).toContain("热门");
  const header = await place("热门"); // just as much as hides the header
  await phone.drag(up);
  await expect(() => place("热门")).toBeGreaterThan(header + 300);

  await phone.drag(right);
  await expect(async () => [await selected(), await place("推荐")]).toEqual(["推荐", before]);
  await phone.tap("热门");
  await expect(selected).toContain("热门");
});

test("a swipe goes one tab on, however fast it is, and even if the row under the finger has gone", async ({
  phone,
}) => {
  await phone.open("/velt/demo?section=tabs");
  await phone.tap("滚动标签");
  await phone.see("南风知意");
  await phone.module.evaluate(({ ownerDocument }) => {
    const drop = ({ target }: Event) => setTimeout(() => (target as Element).closest("article")!.remove(), 20);
    ownerDocument.addEventListener("touchstart", drop, { once: true });
  });
  await phone.drag({ ...left, time: 80 });
  const selected = phone.module.getByRole("tab", { selected: true });
  await expect(() => selected.innerText()).toContain("最新");
});

test("tabs stand whole also when a busy phone cuts their slide short", async ({ phone }) => {
  await phone.open("/rank");
  await phone.see("往期");
  const tabs = phone.module.getByRole("tab");
  for (const [tab, busy] of [860, 880, 900].entries()) {
    const left = await tabs.nth(tab + 1).evaluate(async (tab, busy) => {
      const pager = tab.ownerDocument.querySelector("[role=tabpanel]")!.parentElement!;
      (tab as HTMLElement).click();
      for (const start = performance.now(); performance.now() - start < busy; );
      await new Promise((done) => setTimeout(done, 1000));
      return pager.scrollLeft / pager.clientWidth;
    }, busy);
    expect.now(left).toBe(tab + 1);
  }
});

test("a row that comes again on the next page shows once", async ({ phone }) => {
  await phone.open("/velt/demo?section=lists");
  await phone.tap("一页一页");
  await phone.see("南风知意");
  const scroll = (way: number) =>
    phone.module.evaluate(async ({ ownerDocument }, way) => {
      for (let step = 0; step < 20; step++) {
        for (const view of ownerDocument.querySelectorAll("*")) view.scrollTop += way;
        await new Promise((done) => setTimeout(done, 60));
      }
    }, way);
  await scroll(400);
  await expect(() => pages(phone)).toContain("2");
  await scroll(400);
  await scroll(-800);
  const texts = await phone.module.getByRole("article").allInnerTexts();
  expect.now(texts.filter((text, i) => texts.indexOf(text) !== i)).toEqual([]);
});

test("older web views take hidden pages out of the layout, and lists keep their place all the same", async ({
  phone,
}) => {
  await phone.open();
  await phone.see("一品红文");
  await phone.module.evaluate(({ ownerDocument }) => {
    ownerDocument.head.insertAdjacentHTML("beforeend", "<style>[hidden] { display: none !important }</style>");
  });
  await tab(phone).evaluate((page) => {
    for (const view of page.querySelectorAll("*")) view.scrollTop = 1500;
  });
  const place = () =>
    tab(phone).evaluate((page) => Math.max(...Array.from(page.querySelectorAll("*"), (view) => view.scrollTop)));
  const before = await place();
  expect.now(before).toBeGreaterThan(1000);
  for (let i = 0; i < 2; i++) {
    await phone.tap("书架");
    await phone.tap("书城");
    await phone.rest();
  }
  await expect(() => place()).toBe(before);
});

test("pages that change places without a movement keep the header above them as it is", async ({ phone }) => {
  await phone.open("/velt/demo?section=tabs");
  await phone.tap("不滑动的页面");
  await phone.see("南风知意");
  const name = phone.module.getByText("山有木兮").filter({ visible: true }).first();
  const changePages = async () => {
    await phone.drag({ from: { x: 200, y: 600 }, to: { x: 200, y: 540 }, time: 500 });
    const before = await name.boundingBox();
    await phone.tap("最新");
    await phone.see("还没有人说话");
    await expect(() => name.boundingBox()).toEqual(before);
    await phone.tap("推荐");
  };
  await changePages();
  await phone.drag(up);
  await phone.tap("最新"); // where the header has gone too
  await phone.tap("推荐");
  for (let i = 0; i < 3; i++) await phone.drag({ from: up.to, to: up.from });
  await changePages();
});

test("under a header that comes late there is one bar for all tabs", async ({ phone }) => {
  await phone.open("/velt/demo?section=tabs");
  const before = await pages(phone);
  await phone.tap("页头收起");
  await phone.see("南风知意");
  await phone.see("山有木兮");
  expect.now(`${before},1`.endsWith(await pages(phone))).toBe(true); // no tab has begun anew; old requests are forgotten
  await phone.tap("按热度");
  await phone.drag(left);
  await phone.see("按时间");
  await phone.tap("最新");
  await phone.see("按时间");
  await expect(() => phone.module.getByText("按热度").count()).toBe(0);
});
