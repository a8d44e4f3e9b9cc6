import type { LimitFreeBooks } from "#components/store_modules/models/section.ts";
import { Module } from "#components/store_modules/module.tsx";
import { buildSections, heading, type SectionTable } from "#components/store_modules/sections.tsx";
import { HeaderTabs } from "#components/tabify/header_tabs.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { api } from "#pages/book_store/services/api.ts";
import type { FreeModelData } from "#pages/book_store/services/models/themed_list.ts";
import { ModuleList } from "./components/module_list.tsx";

const TABS = [
  { title: "言情免费", type: "1", name: "yqTab" },
  { title: "纯爱免费", type: "2", name: "caTab" },
];

/** A section that leads nowhere else. */
const books =
  (layout: "books_col2" | "books_col4" | "books_top1_col2") =>
  ({ title, items, endTime }: Partial<LimitFreeBooks>, blockId: string) =>
    items?.length ? [heading({ title, endTime }), Module.build(layout, { blockId, module: title, items })] : [];

const sections: SectionTable<FreeModelData> = {
  actList: (items) => (items.length ? [Module.build("banner_swiper", { items })] : []),
  limitFreeBooksInfo: books("books_col4"),
  newFreeBooksInfo: books("books_top1_col2"),
  themeBooks1Info: books("books_col2"),
  themeBooks2Info: books("books_col2"),
  themeBooks3Info: books("books_col2"),
  themeBooks4Info: books("books_col2"),
  themeBooks5Info: books("books_col2"),
  finishFreeBooksInfo: books("books_col4"),
};

async function load(type: string) {
  const { data } = await api.getFree(type);
  return { items: buildSections(sections, data), isLast: true };
}

/** Books that cost nothing. */
const FreeScreen = ({ name }: { name?: string }) => (
  <HeaderTabs tabs={TABS} name={name}>
    {({ title, type }) => (
      <ModuleList
        data={new ReportableData({ eventType: "P", page: "freebook", pageType: title })}
        load={() => load(type)}
      />
    )}
  </HeaderTabs>
);
export default FreeScreen;
