// Starts the module, its host and its service on one port, also right after a clone.
// Only Node's own modules may be imported at the top.
import { install } from "./install.mjs";

process.chdir(import.meta.dirname);
await install();
const { build, runnerImport } = await import("vite");
const out = process.env.OUT ?? "dist";
await Promise.all([
  build({ logLevel: "warn", build: { outDir: out, emptyOutDir: true } }),
  build({
    configFile: "host/vite.config.ts",
    logLevel: "warn",
    build: { outDir: `../${out}-host`, emptyOutDir: true },
  }),
]);
const {
  module: { serve },
} = await runnerImport("./host/server/serve.ts");
const { port } = await serve({ module: out, host: `${out}-host`, port: Number(process.env.PORT ?? 5173) });
console.log(`Open http://127.0.0.1:${port}/`);
