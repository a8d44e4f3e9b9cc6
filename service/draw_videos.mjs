// Makes the videos that readers post, from our own drawings: a slow way over a picture, with a tune. It needs `ffmpeg`.
// Run `npm run videos` after changing the list; all else only plays what lies in videos/.
import { execFileSync } from "node:child_process";
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { chromium } from "playwright-core";
import { runnerImport } from "vite";
import { findChromium } from "../journeys/chromium.mjs";

const FOLDER = `${import.meta.dirname}/videos`;
const RATE = 24;
/** A scale of five notes, of which any two sound well together. */
const NOTES = [262, 294, 330, 392, 440, 523];

const { module: library } = await runnerImport("./service/library/videos.ts");
const { module: photos } = await runnerImport("./service/library/photos.ts");

/** A soft new note every half second. */
const tune = (seed) => {
  const notes = Array.from({ length: 8 }, (_, i) => NOTES[(seed * 5 + i * (seed + 2)) % NOTES.length]);
  const pitch = notes.reduceRight((rest, note, i) => `if(eq(mod(floor(t*2),8),${i}),${note},${rest})`, "262");
  return `aevalsrc='0.25*sin(2*PI*t*${pitch})*exp(-5*mod(t,0.5))':s=22050`;
};

rmSync(FOLDER, { recursive: true, force: true });
mkdirSync(FOLDER);
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
const still = `${tmpdir()}/still-${process.pid}.png`;
for (const [i, { name, width, height, seconds }] of library.videos.entries()) {
  await page.setViewportSize({ width: width * 2, height: height * 2 });
  await page.setContent(
    `<body style="margin:0">${photos.drawPhoto(`${name}-video${i}_${width * 2}x${height * 2}.`)}</body>`,
  );
  writeFileSync(still, await page.screenshot());
  const way = `zoompan=z='1.3-0.25*on/${seconds * RATE}':x='(iw-iw/zoom)*on/${seconds * RATE}':y='(ih-ih/zoom)/2'`;
  const picture = `${way}:d=${seconds * RATE}:s=${width}x${height}:fps=${RATE}`;
  execFileSync("ffmpeg", [
    ...["-loglevel", "error", "-y", "-i", still, "-f", "lavfi", "-i", tune(i), "-vf", picture, "-t", `${seconds}`],
    ...["-c:v", "libx264", "-preset", "veryslow", "-crf", "35", "-pix_fmt", "yuv420p", "-g", `${RATE * 4}`],
    ...["-c:a", "aac", "-b:a", "32k", "-movflags", "+faststart", "-map_metadata", "-1", `${FOLDER}/${name}.mp4`],
  ]);
}
await browser.close();
rmSync(still);
console.log(`${library.videos.length} videos`);
