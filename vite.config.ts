import { defineConfig } from "vite";
import { ppx } from "./src/packages/kt_ui/ppx_plugin.ts";
import { safeArea } from "./src/platform/safe_area_plugin.ts";

/** The module: static files that an app loads from any place, so all addresses are relative. */
export default defineConfig({
  base: "./",
  css: { postcss: { plugins: [ppx, safeArea] } },
  build: {
    target: ["chrome125", "safari17"],
    assetsInlineLimit: 0,
    modulePreload: { polyfill: false },
    rolldownOptions: { checks: { moduleLevelDirective: false } }, // a library's "use client" means nothing here
  },
});
