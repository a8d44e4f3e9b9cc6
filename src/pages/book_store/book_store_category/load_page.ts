import { buildSections } from "#components/store_modules/sections.tsx";
import { api } from "../services/api.ts";
import { type CategoryName, configs } from "./configs.ts";
import { newBooks, sectionsOf } from "./sections.tsx";

/** The last page that is made of sections. */
const LAST_STATIC_PAGE = 2;

/** Romance goes on with new books after its sections; pure love ends there. */
export async function loadPage(name: CategoryName, pageIndex: number) {
  if (pageIndex > LAST_STATIC_PAGE) {
    const { data } = await api.getStoreCategoryMore(pageIndex - LAST_STATIC_PAGE);
    return { items: newBooks(data), isLast: data.isLast === 1 };
  }
  const { data } = await api.getStoreCategory(configs[name].type, pageIndex);
  const items = buildSections(sectionsOf(name, data, pageIndex === 1), data);
  return { items, isLast: name === "caTab" && pageIndex === LAST_STATIC_PAGE };
}
