import { Module } from "../components/modules/module.tsx";
import { books, first, heading, type SectionTable } from "../components/modules/sections.tsx";
import type { StoreIndexModelData } from "../services/models/store_index.ts";

/** Four others at every load. */
const rotating = (items: readonly unknown[], name: string) => Module.randomList(items, 0, `index_${name}`);
const firstFour = { pick: first(4) };

const pastPicks = (name: string) => (title?: string) => `/store/index/${name}?title=${title ?? ""}`;

export const sections: SectionTable<StoreIndexModelData> = {
  redBooks: books("books_col4", "/rank/category?tagId=-1&rankId=Hot_Book&rankName=一品红文榜", { pick: rotating }),
  roles(section) {
    const { title, roleMale, roleFemale } = section;
    if (!roleMale?.length || !roleFemale?.length) return [];
    const roles = Module.build("roles", { module: title, maleRoles: roleMale, femaleRoles: roleFemale });
    return [heading(section, "/role/rank/1"), roles];
  },
  limitFreeBooks: books("books_col4", "/store/free", firstFour),
  finishBooks: books("books_col4", "/store/finished", firstFour),
  memberGoldRankBooks: books("books_col4", "/rank?rankId=yup_zq_hyyd_a", { ...firstFour, titleTag: "免费" }),
  adList: (items) => (items.length ? [Module.build("banner_swiper", { items })] : []),
  filmPublicationBooks: books("books_col4", "/store/publication", firstFour),
  fashionBooks: books("books_col4", pastPicks("fashionBooks"), firstFour),
  smallCrowdBooks: books("books_col4", pastPicks("smallCrowdBooks"), firstFour),
  tagList(section) {
    const { title, items } = section;
    return items?.length ? [heading(section, "/tags"), Module.build("tags_col3", { module: title, items })] : [];
  },
};
