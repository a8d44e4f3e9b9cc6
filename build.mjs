import { resolve } from "node:path";
import { build as viteBuild } from "vite";

/**
 * Builds the module into a folder, and the development host's page into the folder beside it that ends in "-host".
 * With source maps errors and the debugger show the code as it was written.
 */
export async function build(out, { sourcemap = false } = {}) {
  const to = (outDir) => ({ logLevel: "warn", build: { outDir, emptyOutDir: true, sourcemap } });
  await Promise.all([
    viteBuild(to(out)),
    viteBuild({ configFile: "host/vite.config.ts", ...to(resolve(`${out}-host`)) }),
  ]);
  return { module: out, host: `${out}-host` };
}
