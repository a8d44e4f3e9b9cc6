import { defineConfig } from "vite";
import { ppx } from "./src/packages/kt_ui/ppx_plugin.ts";
import { safeArea } from "./src/platform/safe_area_plugin.ts";

const shared = /node_modules|src\/(platform|toolkit|packages|core|components)|wire/;

/** The module: static files that an app loads from any place, so all addresses are relative. */
export default defineConfig({
  base: "./",
  css: { postcss: { plugins: [ppx, safeArea] } },
  build: {
    target: ["chrome125", "safari17"],
    assetsInlineLimit: 0,
    modulePreload: { polyfill: false },
    rolldownOptions: {
      // A library's "use client" means nothing here, and that the database's worker takes a while is no news.
      checks: { moduleLevelDirective: false, bundlerTimings: false },
      // What several pages need is one file, not a hundred: each costs the phone as much as 10 KB of code.
      output: { codeSplitting: { groups: [{ name: "shared", test: shared, minShareCount: 2 }] } },
    },
  },
});
