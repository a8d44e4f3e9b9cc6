import type { ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { DefaultReportableController } from "#core/reportable/default_controller.tsx";
import { Navigator } from "#toolkit/navigator.ts";
import { CurrentPage } from "#toolkit/page_context.ts";
import { Route } from "#toolkit/route.ts";
import { firstPaint } from "./first_paint.ts";
import css from "./show_page.module.css";

const TIMES = 4;

/**
 * Shows what stands on a page otherwise. Gives the time until what the selector finds has been painted: that of the
 * last of several times, when the code has been in use for a while.
 */
export async function showPage(content: ReactNode, selector: string, create = createRoot) {
  const place = document.createElement("div");
  document.body.replaceChildren(place);
  const root = create(place);
  const page = (
    <DefaultReportableController>
      <CurrentPage value={new Route(new Navigator(), { content }, () => {}).context}>
        <div className={css.page}>{content}</div>
      </CurrentPage>
    </DefaultReportableController>
  );
  let time = 0;
  for (let i = 0; i < TIMES; i++) {
    root.render(null);
    await new Promise((done) => setTimeout(done, 100));
    time = await firstPaint(() => root.render(page), selector);
  }
  return time;
}
