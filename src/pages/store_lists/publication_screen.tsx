/*
 * Loads a list of publications in pages and keeps books from coming up twice. The first page is
 * built from sections through a table, later ones only from more recommended books. Both work on
 * one `SpareBooks`, which remembers what stands on the page and hands out replacements for books
 * that are waved off. Building the sections records the books shown, so the store has to be
 * cleared before that and not after.
 */
import { useMemo } from "react";
import { Book } from "#components/book_item/book.ts";
import { Page } from "#components/page/page.tsx";
import { Module } from "#components/store_modules/module.tsx";
import { buildSections, heading, type SectionTable } from "#components/store_modules/sections.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useReader } from "#core/user/reader.ts";
import { api } from "#pages/book_store/services/api.ts";
import type { PublicationModelData } from "#pages/book_store/services/models/themed_list.ts";
import { ModuleList } from "./components/module_list.tsx";
import { inRowsAndGrids } from "./services/rows_and_grids.ts";
import { SpareBooks } from "./services/spare_books.ts";

const data = new ReportableData({ eventType: "P", page: "publishbook" });
/** The tag of all publications. */
const PUBLICATIONS = "10015";
const HOT_TAGS = "热门分类";

const moreModules = (spare: SpareBooks, items: readonly unknown[] = []) => {
  // Filtering comes before `show`: once these books are recorded, `newOf` would find all of them
  // on the page and leave nothing.
  const more = spare.newOf(Book.multipleDecode(items));
  spare.show(more);
  // A block holds either one book or four, so its length alone tells a grid from a single. Nine
  // new books give four singles, a grid and one more single.
  return inRowsAndGrids(more).map((books) =>
    books.length > 1
      ? Module.build("books_col4_rec", { items: books, fields: "tags,reason" })
      : Module.build("more_ltr_book", {
          blockId: "moreRecommendBook",
          book: books[0],
          fields: "bookStatus,wordsCount,outlineTags,unlike,reason",
        }),
  );
};

const sectionsOf = (spare: SpareBooks): SectionTable<PublicationModelData> => ({
  todayRecommend({ title, displayNum, items }) {
    if (!items?.length) return [];
    const books = Book.multipleDecode(items);
    // Cuts the shown books off the front, so that `books` keeps the rest as spares. With ten items
    // and a `displayNum` of 4, four are shown and six are spare; without a `displayNum` all are
    // shown.
    const shown = books.splice(0, displayNum ?? books.length);
    spare.show(shown);
    spare.add(books);
    // Rejects when there is no spare book and a refill brings none either.
    const replaceBook = () => spare.take();
    return [Module.build("books_col4_rec", { title, items: shown, fields: "tags,unlike", replaceBook })];
  },
  hotTagList: (items) =>
    items.length
      ? [heading({ title: HOT_TAGS }), Module.build("tags_col3", { module: HOT_TAGS, supTagId: PUBLICATIONS, items })]
      : [],
  moreRecommendBook: ({ title, items }) => (items?.length ? [heading({ title }), ...moreModules(spare, items)] : []),
});

/** Books that have also been printed. */
export default function PublicationScreen() {
  const reader = useReader();
  const spare = useMemo(() => new SpareBooks(), [reader]); // books are chosen for each reader
  const load = async (pageIndex: number) => {
    const { data } = await api.getPublication(pageIndex === 1 ? "-1" : "1");
    if (pageIndex > 1) return { items: moreModules(spare, data.moreRecommendBook.items) };
    // Without this a reload would drop the recommended books that the previous round has shown.
    // The spares themselves stay.
    spare.clear();
    return { items: buildSections(sectionsOf(spare), data) };
  };
  return (
    <Page title="出版">
      <div>
        <ModuleList data={data} load={({ pageIndex }) => load(pageIndex)} />
      </div>
    </Page>
  );
}
