import { readFileSync, writeFileSync } from "node:fs";
import { afterAll, beforeEach, inject, test } from "vitest";
import type { Host } from "../host/page/host.ts";
import { serve } from "../host/server/serve.ts";
import { addressOf } from "./addresses.ts";
import { expect } from "./expect.ts";
import { copyWithFiles } from "./files_in_memory.ts";
import { watchNews } from "./glance.ts";
import { WebKit } from "./webkit.ts";

/** The gallery shows what has gone wrong on purpose, too. */
const GALLERY = "/velt/demo";
/** Opened by itself it has nothing to do, and says so. */
const PART_OF_WRITING = "/community/sendpost/picktopic";
/** Leads everybody away who does not hold the card of former times. */
const OLD_CARD = "/my/membership";

const { module, host } = inject("folders");
const copy = copyWithFiles(module, "dist-webkit/module");
const document = `${copy}/index.html`;
writeFileSync(document, readFileSync(document, "utf8").replace("<head>", `$&<script>(${watchNews})()</script>`));
const server = await serve({ module: copy, host, port: 0 });
const service = `http://127.0.0.1:${server.port}`;
const webkit = await WebKit.open(`${service}/?bare=1&user=member`);
afterAll(async () => {
  await webkit?.close();
  server.close();
});

/** Waits for the module. From then on pictures and the like that don't load are errors too. Gives its routes. */
async function start(host: Host) {
  while (!host.modulePaths.length) await new Promise((done) => setTimeout(done, 100));
  const module = frames[0] as unknown as typeof globalThis;
  const tell = ({ target }: Event) => {
    if (!(target instanceof module.HTMLElement) || target instanceof module.HTMLVideoElement) return; // codecs are the phone's
    const address = target.getAttribute("src") ?? target.getAttribute("href");
    if (!address?.startsWith("data:")) module.reportError(new Error(`Not loaded: ${address}`));
  };
  module.addEventListener("error", tell, true);
  return host.modulePaths;
}

/** Opens a page, waits until it has all that it asks for, and gives what it says. */
async function open(host: Host, address: string) {
  await host.open(address);
  const page = () => frames[0]!.document.querySelector<HTMLElement>("#root > :not([hidden])")!;
  // biome-ignore lint/performance/useDomNodeTextContent: only what can be seen counts
  const text = () => page().querySelector<HTMLImageElement>("img[alt=加载中]")?.alt ?? page().innerText.trim();
  const isAsking = () => host.log.calls.some(({ method, took }) => method === "send" && took === undefined);
  const end = Date.now() + 15_000;
  for (let rests = 0; rests < 2 && Date.now() < end; rests = /^(加载中)?$/.test(text()) || isAsking() ? 0 : rests + 1)
    await new Promise((done) => setTimeout(done, 50));
  return text();
}

/** Goes back, and gives the errors since the last time. */
async function leave(host: Host) {
  await host.back();
  const errors = host.log.calls.filter(({ method }) => method === "exception.unCatch").map(({ data }) => data);
  host.log.clear();
  return errors;
}

// The engine itself may crash: a second try, and what follows, have a new window.
beforeEach(async () => {
  if (await webkit?.revive()) await webkit!.run(start);
});

if (!webkit) {
  console.warn("There is no WebKit here: no page is opened in the engine of iPhones.");
  test.skip("pages open in WebKit");
}
for (const route of (await webkit?.run(start)) ?? []) {
  if (route === PART_OF_WRITING) continue;
  test(`${route} opens in WebKit`, async ({ task }) => {
    const text = await webkit!.run(open, await addressOf(route, service));
    const hasFailed = route !== GALLERY && route !== OLD_CARD && /^$|^加载中$|出错[了啦]，/.test(text);
    const isChosen = task.file.tasks.some(({ mode }) => mode === "skip"); // by "-t"
    if (hasFailed || isChosen) await webkit!.takePicture(`dist-webkit/${route.replace(/\W+/g, "_")}.png`);
    expect.now(await webkit!.run(leave)).toEqual([]);
    if (hasFailed) expect.now.fail(`The page says "${text}"`);
  });
}

/** Goes on by a few videos, and gives where each step has come to rest. */
async function stepThroughVideos(host: Host) {
  await host.open("/post/900001/videoFeed");
  const wait = (time: number) => new Promise((done) => setTimeout(done, time));
  const pager = () => frames[0]!.document.querySelector("section[data-near]")?.parentElement;
  while (!pager()) await wait(100);
  const places: number[] = [];
  for (let page = 1; page < 4; page++) {
    pager()!.scrollTop = page * pager()!.clientHeight;
    await wait(1000); // for the next videos to get ready, which may move nothing
    places.push(pager()!.scrollTop / pager()!.clientHeight);
  }
  await host.back();
  return places;
}

test.skipIf(!webkit)("a full-screen video stays where it is when the next ones get ready in WebKit", async () => {
  expect.now(await webkit!.run(stepThroughVideos)).toEqual([1, 2, 3]);
});

/** Taps a tab past others, then touches its page, and gives where the pages stand after each. */
async function passTabs(host: Host) {
  await host.open("/my/comments");
  const wait = (time: number) => new Promise((done) => setTimeout(done, time));
  const { document, Event } = frames[0] as unknown as typeof globalThis;
  const tabs = () => [...document.querySelectorAll<HTMLElement>("[role=tab]")].slice(-5);
  while (!tabs()[3]?.textContent.startsWith("角色评论")) await wait(100);
  const page = [...document.querySelectorAll<HTMLElement>("[role=tabpanel]")].at(-2)!;
  const places: number[] = [];
  const note = () => places.push(page.getBoundingClientRect().x);
  tabs()[3]!.click();
  await wait(1500);
  note();
  const fingers = { touches: [{}], changedTouches: [{}] };
  page.dispatchEvent(Object.assign(new Event("touchstart", { bubbles: true }), fingers));
  await wait(200);
  note();
  await host.back();
  return places;
}

test.skipIf(!webkit)("tabs stay where a tap past others has led, also under a finger, in WebKit", async () => {
  expect.now(await webkit!.run(passTabs)).toEqual([0, 0]);
});

/** Taps the last link of the privacy policy, and gives what it has opened. */
async function followPolicy(host: Host) {
  await host.open("/privacyPolicy");
  const link = () => [...(frames[0]!.document.querySelector("iframe")?.contentDocument?.links ?? [])].at(-1);
  for (let i = 0; i < 100 && !host.front.isNative; i++) {
    link()?.click(); // heard once the document has loaded
    await new Promise((done) => setTimeout(done, 100));
  }
  const { url } = host.front;
  while (host.screens.length > 1) await host.back();
  return url;
}

test.skipIf(!webkit)("the links of a document of our own can be followed in WebKit", async () => {
  expect.now(await webkit!.run(followPolicy)).toContain("/privacy_policy.html?date=");
});

const seen = () =>
  // biome-ignore lint/performance/useDomNodeTextContent: only what can be seen counts
  expect(() => webkit!.run(() => frames[0]!.document.body.innerText));
const see = (text: string) => seen().toContain(text);

test.skipIf(!webkit)("a reader writes a review and finds it, and buys a frame in WebKit", async () => {
  await webkit!.run((host) => host.open("/book/5/comments"));
  await webkit!.tap("发表评论");
  await webkit!.type("读到凌晨四点半");
  await webkit!.tap("发表");
  await see("发表成功");
  await webkit!.tap("读到凌晨四点半");
  await see("评论回复(0)");
  await webkit!.tap("返回");
  await webkit!.tap("推荐");
  await seen().not.toContain("读到凌晨四点半"); // what loads covers the page, and takes no tap
  await webkit!.tap("最新");
  await webkit!.tap("读到凌晨四点半");
  expect.now(await webkit!.run(leave)).toEqual([]);
  expect.now(await webkit!.run(leave)).toEqual([]);

  await webkit!.run((host) => host.open("/decorate?tab=pendant"));
  await webkit!.tap("星河");
  await webkit!.tap("立即购买");
  await webkit!.tap("购买");
  await see("购买成功，已自动佩戴");
  expect.now(await webkit!.run(leave)).toEqual([]);
});

test.skipIf(!webkit)("a book that is chosen goes into the post, behind the words, in WebKit", async () => {
  await webkit!.run((host) => host.open("/community/sendpost"));
  await webkit!.type("今天读完了");
  await webkit!.tap("添加书籍");
  await webkit!.tap("渡雪");
  const written = () => frames[0]!.document.querySelector("[contenteditable]")!.innerHTML;
  await expect(() => webkit!.run(written)).toMatch(/今天读完了<input [^>]*《渡雪》/);
  expect.now(await webkit!.run(leave)).toEqual([]);
});
