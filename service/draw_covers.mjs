// Turns the drawn covers into pictures as a cover server has them: a page of a hundred decodes them several times faster.
// Run `npm run covers` after changing how covers look; a book without such a picture has its drawing as cover.
import { mkdirSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { chromium } from "playwright-core";
import { runnerImport } from "vite";
import { findChromium } from "../journeys/chromium.mjs";

const FOLDER = `${import.meta.dirname}/covers`;
const { module: library } = await runnerImport("./service/library/books.ts");
const { module: drawing } = await runnerImport("./service/drawing/cover.ts");

/** Runs in the page. */
async function paint(svg) {
  const image = new Image();
  image.src = URL.createObjectURL(new Blob([svg], { type: "image/svg+xml" }));
  await image.decode();
  const canvas = new OffscreenCanvas(240, 320);
  canvas.getContext("2d").drawImage(image, 0, 0, 240, 320);
  const picture = await canvas.convertToBlob({ type: "image/webp", quality: 0.7 });
  return [...new Uint8Array(await picture.arrayBuffer())];
}

mkdirSync(FOLDER, { recursive: true });
for (const file of readdirSync(FOLDER)) rmSync(`${FOLDER}/${file}`);
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
for (const book of library.books)
  writeFileSync(`${FOLDER}/${book.id}.webp`, Buffer.from(await page.evaluate(paint, drawing.drawCover(book))));
await browser.close();
console.log(`${library.books.length} covers`);
