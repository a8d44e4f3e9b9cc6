/*
 * Draws a store tab for one kind of book and reports it as a page of its own. The category name
 * runs through everything: it picks the loader's request, the background colour from the configs
 * and the page name in the report. Pages flow from loadPage through useModules into the frame,
 * which the Scroller takes whole.
 */
import type { CSSProperties } from "react";
import { Scroller, ScrollerHeader } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { BookStoreTab } from "../book_store/book_store_tab.tsx";
import { useModules } from "../shared/use_modules.tsx";
import css from "./book_store_category.module.css";
import { type CategoryName, configs } from "./configs.ts";
import { loadPage } from "./load_page.ts";

/** A tab for one kind of book: romance or pure love. */
export function BookStoreCategory({ name }: { name: CategoryName }) {
  const { frame } = useModules(({ pageIndex }) => loadPage(name, pageIndex));
  // A reference, not a colour: the bar and the scroller's header each resolve it from the styles
  // where they stand.
  const tabColor = "var(--tabColor)";
  const data = new ReportableData({ eventType: "P", page: `bookstore_${name}`, pageType: "bookstore" });
  return (
    <Reportable data={data} isVisibleReporter>
      <div className={css.tab} style={{ "--bgColor": configs[name].bgColor } as CSSProperties}>
        <BookStoreTab name={name} barColor={tabColor} background={frame.isEmpty && <div className={css.loading} />}>
          <Scroller {...frame} header={<ScrollerHeader color={tabColor} />} />
        </BookStoreTab>
      </div>
    </Reportable>
  );
}
