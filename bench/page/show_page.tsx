import type { ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { Navigator } from "#toolkit/navigator.ts";
import { CurrentPage } from "#toolkit/page_context.ts";
import { firstPaint } from "./first_paint.ts";
import css from "./show_page.module.css";

/** Shows what stands on a page otherwise. Gives the time until what the selector finds has been painted. */
export function showPage(content: ReactNode, selector: string, create = createRoot) {
  const root = create(document.getElementById("root")!);
  const page = (
    <CurrentPage value={new Navigator().context}>
      <div className={css.page}>{content}</div>
    </CurrentPage>
  );
  return firstPaint(() => root.render(page), selector);
}
