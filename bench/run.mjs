// Says how fast the module is: `npm run bench`, or `npm run bench -- sheet list` for some measures alone.
// Only Node's own modules may be imported at the top.
import { install } from "../install.mjs";

process.chdir(`${import.meta.dirname}/..`);
install();
const { build } = await import("../build.mjs");
const { build: viteBuild, runnerImport } = await import("vite");
const folders = await build("dist-bench");
const ownPage = "dist-bench-page";
await viteBuild({
  root: "bench/page",
  configFile: "vite.config.ts",
  publicDir: "../../public",
  logLevel: "warn",
  build: { outDir: `../../${ownPage}`, emptyOutDir: true },
});
const { module } = await runnerImport("./bench/bench.ts");
const { browserOptions } = await import("../journeys/chromium.mjs");
await module.bench({ ...folders, ownPage, options: browserOptions() }, process.argv.slice(2));
