import type { ReactElement } from "react";
import { Module } from "../components/modules/module.tsx";
import { TitleModule } from "../components/modules/title_module.tsx";
import type { Section } from "../services/models/section.ts";
import type { StoreIndexModelData } from "../services/models/store_index.ts";

type Build<Data> = (section: Data, name: string) => ReactElement[];
type Items = readonly unknown[];

interface Heading extends Pick<Section, "title" | "jumpTitle" | "linkUrl"> {
  titleTag?: string;
  countdownSeconds?: number;
}

/** `url` is where the see-all action leads when the service names no place. */
const heading = ({ title, jumpTitle, linkUrl, titleTag, countdownSeconds }: Heading, url: string) =>
  TitleModule.build({ title, titleTag, countdownSeconds, actionTitle: jumpTitle, actionUrl: linkUrl || url });

const first = (count: number) => (items: Items) => items.slice(0, count);
/** Four others at every load. */
const rotating = (items: Items, name: string) => Module.randomList(items, 0, `index_${name}`);

type BookLayout = "books_col4";

/** A section of books: its heading, then some of them in a layout. */
function books(
  layout: BookLayout,
  url: string | ((title?: string) => string),
  pick: (items: Items, name: string) => Items,
) {
  return (section: Section & Heading, name: string) => {
    const { title, items } = section;
    if (!items?.length) return [];
    return [
      heading(section, typeof url === "string" ? url : url(title)),
      Module.build(layout, { blockId: name, module: title, items: pick(items, name) }),
    ];
  };
}

const freeForNow = books("books_col4", "/store/free", first(4));
const gold = books("books_col4", "/rank?rankId=yup_zq_hyyd_a", first(4));
const pastPicks = (name: string) => (title?: string) => `/store/index/${name}?title=${title ?? ""}`;

/** How each section of the answer is shown, in the order in which they stand on the page. */
const sections: { [Name in keyof StoreIndexModelData]?: Build<NonNullable<StoreIndexModelData[Name]>> } = {
  redBooks: books("books_col4", "/rank/category?tagId=-1&rankId=Hot_Book&rankName=一品红文榜", rotating),
  roles(section) {
    const { title, roleMale, roleFemale } = section;
    if (!roleMale?.length || !roleFemale?.length) return [];
    const roles = Module.build("roles", { module: title, maleRoles: roleMale, femaleRoles: roleFemale });
    return [heading(section, "/role/rank/1"), roles];
  },
  limitFreeBooks: (section, name) => freeForNow({ ...section, countdownSeconds: section.endTime }, name),
  finishBooks: books("books_col4", "/store/finished", first(4)),
  memberGoldRankBooks: (section, name) => gold({ ...section, titleTag: "免费" }, name),
  adList: (items) => (items.length ? [Module.build("banner_swiper", { items })] : []),
  filmPublicationBooks: books("books_col4", "/store/publication", first(4)),
  fashionBooks: books("books_col4", pastPicks("fashionBooks"), first(4)),
  smallCrowdBooks: books("books_col4", pastPicks("smallCrowdBooks"), first(4)),
  tagList(section) {
    const { title, items } = section;
    return items?.length ? [heading(section, "/tags"), Module.build("tags_col3", { module: title, items })] : [];
  },
};

/** The modules of all sections that hold something. One that can't be read is reported and left out. */
export function buildSections(data: StoreIndexModelData): ReactElement[] {
  return Object.entries(sections).flatMap(([name, build]) => {
    const section = data[name as keyof StoreIndexModelData];
    if (!section) return [];
    try {
      return (build as Build<unknown>)(section, name);
    } catch (error) {
      reportError(error);
      return [];
    }
  });
}
