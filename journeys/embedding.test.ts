/*
 * Shows the store in two hosts that the tests set up themselves instead of calling `phone.open`.
 * One is the smallest page that can hold the module, the other an app played by this test, which
 * exchanges nothing but JSON texts with it. There a message goes from the page through `toApp` to
 * one of the `answers`, and its result comes back through `tell`.
 */
import { readFileSync } from "node:fs";
import type { Locator } from "playwright-core";
import { expect, test } from "./phone.ts";
import { tab } from "./store.ts";

/** Waits until the store shows its covers. */
async function seeCovers(module: Locator) {
  // The natural width is 0 until a picture has loaded, so this counts covers that can be seen, not
  // just their elements.
  const drawn = () =>
    module.locator("img").evaluateAll((all) => all.filter((img) => (img as HTMLImageElement).naturalWidth).length);
  await expect(drawn, { timeout: 10_000 }).toBeGreaterThan(8);
}

test("the smallest app shows the store with its covers, opens books and logs in", async ({ phone }) => {
  const { page, module } = phone;
  // Goes on as soon as the page begins to arrive; waiting for the covers does the rest.
  await page.goto(`${phone.address}/minimal.html`, { waitUntil: "commit" });
  await seeCovers(module);
  const book = module.getByText("真千金不想回家").first();
  const place = async () => (await book.boundingBox())!.y;
  const before = await place();
  await phone.see("0元开通");
  expect.now(await place()).toBe(before); // however late that comes, it pushes no book away from a finger
  await phone.tap(book);
  await page.getByRole("dialog").getByText("/book/").waitFor();
  await page.getByRole("button", { name: "返回" }).tap();

  const invitation = tab(phone).getByRole("button", { name: "登录" });
  await phone.tap(invitation);
  await page.getByRole("button", { name: "登录" }).tap();
  await invitation.waitFor({ state: "detached" });
});

test("a native app, which can pass only texts, shows the store", async ({ phone }) => {
  const { page, address } = phone;
  /** Sends the request with the app's own client; bytes are Base64 on their way. */
  async function send({ method, url, headers, body }: any) {
    // Keeps the path and the query, and sends them to the test's server whatever host the module
    // named.
    const { pathname, search } = new URL(url);
    const bytes = body && Buffer.from(body.$base64, "base64");
    const answer = await fetch(address + pathname + search, { method, headers, body: bytes });
    const $base64 = Buffer.from(await answer.arrayBuffer()).toString("base64");
    // Headers become a list of pairs, because a `Headers` object would turn into an empty one in
    // JSON.
    return { status: answer.status, headers: [...answer.headers], body: { $base64 } };
  }
  const answers: Record<string, (data: any) => unknown> = {
    "http send": send,
    "com.kostra.hibridge invoke": () => ({ code: 0, data: "native" }),
    "zq_data getDeviceReportInfo": () => "{}",
    "zq_data getImageUrl": () => address,
  };
  // The inner `stringify` makes the message a text, the outer one makes that text a literal in the
  // script that is run.
  const tell = (message: object) =>
    page.evaluate(`velt.onmessage({ data: ${JSON.stringify(JSON.stringify(message))} })`);
  // All of this must be in place before `goto`, as the module may speak while it loads.
  await page.exposeFunction("toApp", async (text: string) => {
    const { type, call, channel, method, data } = JSON.parse(text);
    const pages = ["/_main?addr=main"];
    if (type === "hello") return tell({ type: "host", start: { platform: "ios", pages, current: pages[0] } });
    if (!call) return;
    const answer = answers[`${channel} ${method}`];
    // A method that is not in the table is refused with an error, so its caller is not left
    // waiting.
    await tell(answer ? { answer: call, value: await answer(data) } : { answer: call, error: { nobody: true } });
  });
  await page.addInitScript("window.webkit = { messageHandlers: { velt: { postMessage: (text) => toApp(text) } } }");
  await page.addInitScript(readFileSync("public/native.js", "utf8"));
  await page.goto(`${address}/module/index.html`, { waitUntil: "commit" });
  await seeCovers(page.locator("body"));
});
