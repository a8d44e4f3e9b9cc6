/*
 * Adds up the gzipped scripts that arrive while the store opens, and sets them beside a small page
 * built on the spot. The scripts that the page's HTML names make up `first`, and all of them
 * together make up `store`.
 */
import { gzipSync } from "node:zlib";
import { build, type Rolldown } from "vite";
import { measure } from "../measure.ts";

/**
 * Each script is compressed by itself, and a kilobyte is 1,000 bytes: two scripts of 40,000 and
 * 60,000 bytes after gzip give 100.
 */
const kilobytes = (scripts: (string | Uint8Array)[]) =>
  scripts.map((script) => gzipSync(script).length).reduce((sum, size) => sum + size, 0) / 1000;

/** The baseline is a page with React and MobX alone. */
export default measure({
  isSteady: true,
  rows: {
    first: { name: "script before the first tab's own code, gzip", unit: "KB", atMost: 150 },
    store: { name: "script before the store's first screen, gzip", unit: "KB" },
  },
  async module(phone) {
    const sizes = new Map<string, string>();
    // Has to listen before the store opens, or the first scripts would go uncounted. The address
    // is the key, so a script that comes twice counts once.
    phone.page.on("response", async (response) => {
      const url = response.url();
      if (url.includes("/module/") && url.endsWith(".js")) sizes.set(url, await response.text());
    });
    await phone.openStore();
    const named = await phone.frame.evaluate(async () => (await fetch(document.baseURI)).text());
    // Only the part from the last slash on is looked for, such as /a.js, so it does not matter how
    // the HTML writes the path before it.
    const first = [...sizes].filter(([url]) => named.includes(url.slice(url.lastIndexOf("/"))));
    return { first: kilobytes(first.map(([, script]) => script)), store: kilobytes([...sizes.values()]) };
  },
  async baseline() {
    const { output } = (await build({
      configFile: false,
      logLevel: "warn",
      build: { write: false, rolldownOptions: { input: "bench/alone.tsx" } },
    })) as Rolldown.RolldownOutput;
    const size = kilobytes(output.map((chunk) => (chunk.type === "chunk" ? chunk.code : chunk.source)));
    // The small page has no later screens, so one size serves both rows.
    return { first: size, store: size };
  },
});
