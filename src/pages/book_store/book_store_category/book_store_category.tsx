import type { CSSProperties } from "react";
import { Scroller, ScrollerHeader } from "#components/scroller/scroller.tsx";
import { buildSections } from "#components/store_modules/sections.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { BookStoreTab } from "../book_store/book_store_tab.tsx";
import { useModules } from "../book_store/use_modules.tsx";
import { api } from "../services/api.ts";
import css from "./book_store_category.module.css";
import { type CategoryName, configs } from "./configs.ts";
import { newBooks, sectionsOf } from "./sections.tsx";

/** The last page that is made of sections. */
const LAST_STATIC_PAGE = 2;

async function loadPage(name: CategoryName, pageIndex: number) {
  if (pageIndex > LAST_STATIC_PAGE) {
    const { data } = await api.getStoreCategoryMore(pageIndex - LAST_STATIC_PAGE);
    return { items: newBooks(data), isLast: data.isLast === 1 };
  }
  const { data } = await api.getStoreCategory(configs[name].type, pageIndex);
  const items = buildSections(sectionsOf(name, data, pageIndex === 1), data);
  return { items, isLast: name === "caTab" && pageIndex === LAST_STATIC_PAGE };
}

/** A tab for one kind of book: romance, which goes on with new books, or pure love. */
export function BookStoreCategory({ name }: { name: CategoryName }) {
  const { frame } = useModules(({ pageIndex }) => loadPage(name, pageIndex));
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
