// Draws the phone with the store for README.md. Run `npm run picture` when the store looks different.
import { writeFileSync } from "node:fs";
import { chromium } from "playwright-core";
import { runnerImport } from "vite";
import { build } from "../build.mjs";
import { browserOptions } from "../journeys/chromium.mjs";

/** What the phone casts its shadow on. */
const MARGIN = 50;
/** So many pictures the store has once its books are there. */
const MANY = 60;

const {
  module: { serve },
} = await runnerImport("./host/server/serve.ts");
const server = await serve({ ...(await build("dist-picture")), port: 0 });
const browser = await chromium.launch(browserOptions());
try {
  const page = await browser.newPage({ viewport: { width: 1200, height: 1000 }, hasTouch: true });
  await page.goto(`http://127.0.0.1:${server.port}/?user=reader`, { waitUntil: "commit" });
  const covers = page.frameLocator("iframe").locator("img");
  await covers.nth(MANY).waitFor({ state: "attached" });
  await page.waitForLoadState("networkidle");
  await page.addStyleTag({ content: "html, body { background: none !important }" });
  const { x, y, width, height } = await page.locator("main").boundingBox();
  const clip = { x: x - MARGIN, y: y - MARGIN, width: width + 2 * MARGIN, height: height + 2 * MARGIN, scale: 1.5 };
  const devtools = await page.context().newCDPSession(page);
  await devtools.send("Emulation.setDefaultBackgroundColorOverride", { color: { r: 0, g: 0, b: 0, a: 0 } });
  const { data } = await devtools.send("Page.captureScreenshot", { format: "webp", quality: 80, clip });
  writeFileSync("host/phone.webp", data, "base64");
} finally {
  await browser.close();
  server.close();
}
