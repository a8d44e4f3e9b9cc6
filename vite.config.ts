import { resolve } from "node:path";
import { defineConfig, type Rolldown } from "vite";
import { ppx } from "./src/packages/kt_ui/ppx_plugin.ts";
import { safeArea } from "./src/platform/safe_area_plugin.ts";

const shared = /node_modules|src\/(platform|toolkit|packages|core|components)|wire/;

/** Whatever a file needs before it can run. */
function needsOf(file: string, context: Rolldown.ChunkingContext) {
  const needs = new Set([resolve(file)]);
  for (const id of needs) for (const next of context.getModuleInfo(id)?.importedIds ?? []) needs.add(next);
  return needs;
}

/** What others share with a file and all that it needs. The groups of higher priority choose first. */
function sharedWith(name: string, file: string, priority: number) {
  let needs: Set<string> | undefined;
  const take = (id: string, context: Rolldown.ChunkingContext) => {
    needs ??= needsOf(file, context);
    return needs.has(id) || id.includes("vite/preload-helper") ? name : null; // with which the start loads pages
  };
  return { name: take, minShareCount: 2, priority };
}

// A library's "use client" means nothing here, and that a busy machine builds slowly is no news.
const checks = { moduleLevelDirective: false, bundlerTimings: false };

/** The module: static files that an app loads from any place, so all addresses are relative. */
export default defineConfig({
  base: "./",
  css: { postcss: { plugins: [ppx, safeArea] } },
  worker: { rolldownOptions: { checks } },
  build: {
    target: ["chrome125", "safari17"],
    assetsInlineLimit: 0,
    modulePreload: { polyfill: false },
    rolldownOptions: {
      checks,
      // What several pages need is a few files, not a hundred: each costs the phone as much as 10 KB of code.
      output: {
        // Browsers that know it compile the code while it arrives, not bit by bit when a page first draws.
        postBanner: "//# allFunctionsCalledOnLoad",
        codeSplitting: {
          groups: [
            sharedWith("start", "src/main.tsx", 3),
            sharedWith("store", "src/pages/book_store/book_store/book_store.tsx", 2),
            { name: "pages", test: shared, minShareCount: 2, priority: 1 },
            { name: "lists", test: /src\/pages\/(rank|store_lists|tag)\//, priority: 1 },
            { name: "book_lists", test: /src\/pages\/book_list\//, priority: 1 },
            { name: "people", test: /src\/pages\/(author|moods|person)\//, priority: 1 },
          ],
        },
      },
    },
  },
});
