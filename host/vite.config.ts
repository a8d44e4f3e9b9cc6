import { defineConfig } from "vite";

/** The development host's own page. */
export default defineConfig({
  root: import.meta.dirname,
  base: "./",
  build: { target: "esnext", rolldownOptions: { checks: { bundlerTimings: false } } },
});
