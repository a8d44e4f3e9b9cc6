import type { Plugin } from "postcss";

/** Lets insets that the host names (see `safe_area.ts`) stand in for `env(safe-area-inset-…)` in style sheets. */
export const safeArea: Plugin = {
  postcssPlugin: "safe-area",
  // Not `Declaration`: that is called again for each change, which here holds what it looks for.
  OnceExit(root) {
    root.walkDecls((rule) => {
      rule.value = rule.value.replace(/env\((safe-area-inset-\w+)[^)]*\)/g, "var(--$1, env($1, 0px))");
    });
  },
};
