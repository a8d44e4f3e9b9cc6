import type { ReactElement } from "react";
import { readItems } from "#core/model/decode.ts";
import type { Section } from "./models/section.ts";
import { Module, type ModuleType } from "./module.tsx";
import { TitleModule } from "./title_module.tsx";

interface Heading extends Partial<Pick<Section, "title" | "jumpTitle" | "linkUrl">> {
  /** The name in reports of a section that has one of its own. */
  module?: string;
  titleTag?: string;
  /** Seconds until the section's offer ends. */
  endTime?: number;
}

/** `url` is where the see-all action leads when the service names no place. */
export const heading = ({ title, jumpTitle, linkUrl, endTime, ...more }: Heading, url?: string) =>
  TitleModule.build({
    module: more.module,
    title,
    titleTag: more.titleTag,
    countdownSeconds: endTime,
    actionTitle: jumpTitle,
    actionUrl: linkUrl || url,
  });

type Items = readonly unknown[];
type BookLayout = Exclude<Extract<ModuleType, `books_${string}`>, "books_buyable" | "books_col4_rec">;

interface BooksOptions extends Pick<Heading, "module" | "titleTag"> {
  /** Which of the section's books are shown; absent: all. */
  pick?: (items: Items, name: string) => Items;
  /** What the layout shows of a book, if not what it shows by itself. */
  fields?: string;
}

/** Leads to what a section of a page has held before, under a title that may hold any sign. */
export const pastUrl = (page: string, name: string, title = "") =>
  `/store/${page}/${name}?title=${title.replace(/[%&#+]/g, encodeURIComponent)}`;

/** The same under the section's own title. */
export const pastPicks =
  (page: string) =>
  ({ title }: Section, name: string) =>
    pastUrl(page, name, title);

/** A section of books: its heading, then some of them in a layout. */
export function books(
  layout: BookLayout,
  url: string | ((section: Section, name: string) => string),
  options: BooksOptions = {},
) {
  const { pick = (items) => items, fields, ...names } = options;
  return (section: Section, name: string) => {
    const { title = names.module && "", items } = section; // else readers see the name by which reports know its place
    if (!items?.length) return [];
    return [
      heading({ ...section, title, ...names }, typeof url === "string" ? url : url(section, name)),
      Module.build(layout, { blockId: name, module: names.module ?? title, items: pick(items, name), fields }),
    ];
  };
}

interface BookRowsOptions {
  blockId: string;
  module?: string;
  fields: string;
  /** The place of the first of them in the whole list, from 0. */
  from?: number;
}

/** Books one below the other, as long lists go on with them. */
export const bookRows = (items: Items, { from = 0, ...more }: BookRowsOptions) =>
  readItems(items, (book, i) => Module.build("more_ltr_book", { ...more, book, index: from + i }));

interface MorePage {
  pageIndex?: number;
  pageSize?: number;
  title?: string;
  items?: Items;
}

/** A page of the books with which a store page goes on after its sections; the first of them begins with a heading. */
export function moreBooks(
  { pageIndex = 1, pageSize = 0, title, items = [] }: MorePage,
  options: Omit<BookRowsOptions, "from">,
  head?: ReactElement,
) {
  const rows = bookRows(items, { module: title, ...options, from: (pageIndex - 1) * pageSize });
  return head && pageIndex === 1 && rows.length ? [head, ...rows] : rows;
}

export const first = (count: number) => (items: Items) => items.slice(0, count);

/** How each section of an answer is shown, in the order in which they stand on the page. */
export type SectionTable<Data> = {
  [Name in keyof Data]?: (section: NonNullable<Data[Name]>, name: string) => ReactElement[];
};

/**
 * The modules of all sections that hold something. One that can't be read is reported and left out; when there is no other,
 * the page has failed.
 */
export function buildSections<Data extends object>(table: SectionTable<Data>, data: Data): ReactElement[] {
  const names = (Object.keys(table) as (keyof Data & string)[]).filter((name) => data[name]);
  return readItems(names, (name) => table[name]!(data[name]!, name)).flat();
}
