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
  const context = canvas.getContext("2d");
  context.drawImage(image, 0, 0, 240, 320);
  const picture = await canvas.convertToBlob({ type: "image/webp", quality: 0.7 });
  const { data } = context.getImageData(0, 0, 240, 320);
  const average = [0, 1, 2].map((channel) => {
    let sum = 0;
    for (let i = channel; i < data.length; i += 4) sum += data[i];
    return Math.round(sum / (data.length / 4));
  });
  return { bytes: [...new Uint8Array(await picture.arrayBuffer())], average };
}

mkdirSync(FOLDER, { recursive: true });
for (const file of readdirSync(FOLDER)) rmSync(`${FOLDER}/${file}`);
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
const averages = {};
for (const book of library.books) {
  const { bytes, average } = await page.evaluate(paint, drawing.drawCover(book));
  writeFileSync(`${FOLDER}/${book.id}.webp`, Buffer.from(bytes));
  averages[book.id] = `0x${Buffer.from(average).toString("hex")}`;
}
writeFileSync(`${FOLDER}/averages.json`, `${JSON.stringify(averages, null, 2)}\n`);
await browser.close();
console.log(`${library.books.length} covers`);
