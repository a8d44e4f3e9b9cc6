import { readFileSync } from "node:fs";
import { gzipSync } from "node:zlib";
import { inject } from "vitest";
import { expect, test } from "./phone.ts";

/** What a phone fetches and compiles before it can ask for the first tab's own code, in kilobytes after gzip. */
const MOST_SCRIPT = 150;

test("the script before the first tab's own stays small, whatever else the module learns", () => {
  const { module } = inject("folders");
  const page = readFileSync(`${module}/index.html`, "utf8");
  const sizes = [...page.matchAll(/assets\/[\w-]+\.js/g)].map(
    ([file]) => gzipSync(readFileSync(`${module}/${file}`)).length / 1000,
  );
  expect.now(sizes.length).toBeGreaterThan(1);
  expect.now(sizes.reduce((sum, size) => sum + size)).toBeLessThan(MOST_SCRIPT);
});

test("the main screen opens with its tabs, keeps them, and tells the host which one the reader chose", async ({
  phone,
}) => {
  await phone.open();
  await phone.tap("书架");
  await phone.tap("我的");
  const chosen = async () => (await phone.asked("/_event/onSelectTabbar")).map(({ data }) => data.url);
  await expect(chosen).toEqual([expect.stringContaining("index=4"), expect.stringContaining("index=1")]);
});

test("a page stays where it is when something on it is scrolled into view, as a field that takes the focus is", async ({
  phone,
}) => {
  await phone.open();
  const moved = await phone.module.getByRole("tab", { name: "我的" }).evaluate((tab) => {
    tab.scrollIntoView();
    const boxes = [];
    for (let box = tab.parentElement; box; box = box.parentElement) boxes.push(box);
    return boxes.filter(({ scrollLeft, scrollTop }) => scrollLeft || scrollTop).map(({ className }) => className);
  });
  expect.now(moved).toEqual([]);
});

test("without a host the module opens the page that its address names", async ({ phone }) => {
  await phone.page.goto(`${phone.address}/module/index.html#/velt/demo`);
  await phone.page.getByText("Velt").waitFor();
});

test("a host that answers late still gets the page that it names", async ({ phone }) => {
  await phone.page.addInitScript(() => {
    if (self === top) return;
    const host = parent;
    const postMessage = (message: unknown) => setTimeout(() => host.postMessage(message, "/"), 2000);
    Object.assign(self, { parent: { postMessage } });
  });
  await phone.page.goto(`${phone.address}/?bare=1&page=/rank`);
  await expect(() => phone.asked("registPaths"), { timeout: 15_000 }).toHaveLength(1);
  await expect(() => phone.pages()).toEqual(["/rank"]);
});

test("an app that starts the module ahead of its first page gets no page of its own accord", async ({ phone }) => {
  await phone.page.addInitScript(() => {
    if (self !== top)
      addEventListener("message", ({ data: { start } }) => start && Object.assign(start, { pages: undefined }));
  });
  await phone.open();
  const page = "/velt/demo?section=toasts?addr=first";
  await phone.host(
    (host, page) => host.call("page_stack", "setPages", { query: { pages: [page], current: page } }),
    page,
  );
  await phone.see("结果反馈");
  expect.now(await phone.asked("/teenmode/status")).toEqual([]); // the main screen asks
});

test("a page can be swiped away again when the phone has had to load the module anew", async ({ phone }) => {
  const canSwipe = () => phone.host((host) => host.front.canSwipe);
  await phone.open();
  await phone.host((host) => host.open("/my/setting"));
  await phone.tap("隐私设置");
  await expect(canSwipe).toBe(false);
  await phone.module.evaluate(() => location.reload());
  await expect(canSwipe).toBe(true);
});

test("an address that the module does not know says so, and leads back", async ({ phone }) => {
  await phone.open("/nowhere");
  await phone.see("页面不存在");
  await phone.tap("返回");
  await phone.module.getByRole("tab", { name: "书城" }).waitFor();
});
