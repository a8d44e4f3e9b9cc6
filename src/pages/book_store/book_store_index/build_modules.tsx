import type { ReactElement } from "react";
import { Module } from "#components/store_modules/module.tsx";
import { buildSections } from "#components/store_modules/sections.tsx";
import { MembershipBar } from "../components/membership/membership_bar.tsx";
import type { StoreIndexModelData } from "../services/models/store_index.ts";
import { bookEntrances, customEntrances } from "./entrances.ts";
import { sections } from "./sections.tsx";

/** What a page of the store's home shows, from the top. The first one begins with what there is only once. */
export function buildModules(data: StoreIndexModelData, isFirst: boolean): ReactElement[] {
  const modules: ReactElement[] = [];
  const entrances = bookEntrances(data);
  if (entrances.length) modules.push(Module.build("nav_col4", { items: entrances }));
  if (isFirst) {
    modules.push(Module.build("nav_col5", { items: customEntrances(data) }), <MembershipBar key="MembershipBar" />);
  }
  return [...modules, ...buildSections(sections, isFirst ? data : { ...data, latestActList: undefined })];
}
