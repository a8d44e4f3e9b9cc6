// Starts the module, its host and its service on one port, also right after a clone.
// Only Node's own modules may be imported at the top.
import { install } from "./install.mjs";

process.chdir(import.meta.dirname);
install();
const { build } = await import("./build.mjs");
const folders = await build(process.env.OUT ?? "dist", { sourcemap: true });
const { runnerImport } = await import("vite");
const {
  module: { serve },
} = await runnerImport("./host/server/serve.ts");
const port = Number(process.env.PORT ?? 5173);
try {
  await serve({ ...folders, port });
  console.log(`Open http://127.0.0.1:${port}/`);
} catch (error) {
  if (error.code !== "EADDRINUSE") throw error;
  console.error(`Port ${port} is taken. Choose another: PORT=${port + 1} npm start`);
  process.exitCode = 1;
}
