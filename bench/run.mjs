// Measures the module's foundations in a real browser, with the development host and service around them.
import { chromium } from "playwright-core";
import { build, runnerImport } from "vite";

const ENTRIES = 5000;
const STARTS = 7;

process.chdir(`${import.meta.dirname}/..`);
const into = (outDir) => ({ logLevel: "warn", build: { outDir, emptyOutDir: true } });
await build({ root: "bench/page", configFile: "vite.config.ts", ...into("../../dist-bench") });
await build({ configFile: "host/vite.config.ts", ...into("../dist-bench-host") });
const {
  module: { serve },
} = await runnerImport("./host/server/serve.ts");
const { port, close } = await serve({ module: "dist-bench", host: "dist-bench-host", port: 0 });
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium" });
const page = await browser.newPage();

/** Starts the module afresh and calls one of its measures. */
async function run(name, argument) {
  await page.goto(`http://127.0.0.1:${port}/?bare=1`);
  const frame = await (await page.waitForSelector("iframe")).contentFrame();
  await frame.waitForFunction((name) => name in window, name);
  return frame.evaluate(([name, argument]) => window[name](argument), [name, argument]);
}

const median = (list) => list.sort((a, b) => a - b)[list.length >> 1];
const print = (name, time) => console.log(`${name.padEnd(40)} ${time.toFixed(1).padStart(7)} ms`);

try {
  for (const [answer, times] of Object.entries(await run("measureRequests"))) {
    console.log(answer);
    for (const [name, time] of Object.entries(times)) print(`  ${name}`, time);
  }
  await run("fillBoxes", ENTRIES);
  const starts = [];
  for (let i = 0; i < STARTS; i++) starts.push(await run("openBoxes"));
  console.log("Opening a box");
  print("  of one entry", median(starts.map(({ small }) => small)));
  print(`  of ${ENTRIES} entries`, median(starts.map(({ large }) => large)));
} finally {
  await browser.close();
  close();
}
