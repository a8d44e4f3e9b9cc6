/*
 * Maps each field of the home data to the function that draws it, mostly as a heading followed by
 * a module. The table is handed to buildSections with the data, and each function gets its own
 * section and, where it needs one, the section's name. An empty section must give an empty array,
 * so that no heading stands over nothing. Most book sections share a few ways of picking which
 * books to show.
 */
import { Book } from "#components/book_item/book.ts";
import { BooksCol2Module } from "#components/store_modules/books_module.tsx";
import { RankButton } from "#components/store_modules/models/rank_record.ts";
import { Module } from "#components/store_modules/module.tsx";
import { bookRows, books, first, heading, pastPicks, type SectionTable } from "#components/store_modules/sections.tsx";
import { readEach, readItems } from "#core/model/decode.ts";
import type { StoreIndexModelData } from "../services/models/store_index.ts";

/** Four others at every load. */
const rotating = <Item,>(items: readonly Item[], name: string) => Module.randomList(items, 0, `index_${name}`);
const firstFour = { pick: first(4) };

/**
 * Leads to the section's own list, such as /store/index/fashionBooks?title=潮流, unless the section
 * brings a link.
 */
const past = pastPicks("index");

export const sections: SectionTable<StoreIndexModelData> = {
  // This field is a bare list and not a section with a title, so it gets no heading. buildModules
  // blanks it on later pages.
  latestActList: (items) =>
    items.length ? [Module.build("notice_swiper", { url: "/store/allrecommend", items })] : [],
  newbieRanks: ({ items }) =>
    items?.length ? [Module.build("ranks_tabify_col4", { module: "新用户榜单", items })] : [],
  redBooks: books("books_col4", "/rank/category?tagId=-1&rankId=Hot_Book&rankName=一品红文榜", { pick: rotating }),
  shortSelectedBooks(section, name) {
    const { title, items } = section;
    if (!items?.length) return [];
    // The component below is created directly and not through Module.build, so the books are
    // decoded here. The section's name also keys the random choice, which keeps it apart from that
    // of redBooks.
    const shown = rotating(
      readItems(items, (book) => Book.decode(book)),
      name,
    );
    return [
      heading(section, "tab:short"),
      <BooksCol2Module key={name} blockId={name} module={title} items={[...shown]} fields={{ recommend: true }} />,
    ];
  },
  editorBooks: books("books_col2", past, { pick: first(6) }),
  roles(section) {
    const { title, roleMale, roleFemale } = section;
    // The module shows both sides, so one empty list drops the section together with its heading.
    if (!roleMale?.length || !roleFemale?.length) return [];
    const roles = Module.build("roles", { module: title, maleRoles: roleMale, femaleRoles: roleFemale });
    return [heading(section, "/role/rank/1"), roles];
  },
  limitFreeBooks: books("books_col4", "/store/free", firstFour),
  finishBooks: books("books_col4", "/store/finished", firstFour),
  ranks(section, blockId) {
    const { title, items } = section;
    if (!items?.length) return [];
    // The heading leads to the first rank that could be read. The defaults keep "undefined" out of
    // the link when there is none or it lacks an id.
    const [{ rankId = "" } = new RankButton()] = readEach(items, (rank) => RankButton.decode(rank));
    const ranks = Module.build("ranks_tabify_simple", { blockId, module: title, items });
    return [heading(section, `/rank?rankId=${rankId}`), ranks];
  },
  memberGoldRankBooks: books("books_col4", "/rank?rankId=yup_zq_hyyd_a", { ...firstFour, titleTag: "免费" }),
  adList: (items) => (items.length ? [Module.build("banner_swiper", { items })] : []),
  modernLoveBooks: books("books_top1_col2", "/store/love?name=modernLove"),
  ancientLoveBooks: books("books_top1_col2", "/store/love?name=ancientLove"),
  pureLoveBooks: books("books_top1_col2", "tab:caTab"),
  fantasyFairyBooks: books("books_top1_col2", "/store/love?name=fantasyFairy"),
  gameBooks: books("books_top1_col2", "/store/love?name=fastPass"),
  filmPublicationBooks: books("books_col4", "/store/publication", firstFour),
  fashionBooks: books("books_col4", past, firstFour),
  smallCrowdBooks: books("books_col4", past, firstFour),
  // Heading and tags stand or fall together.
  tagList(section) {
    const { title, items } = section;
    return items?.length ? [heading(section, "/tags"), Module.build("tags_col3", { module: title, items })] : [];
  },
  newBookReadList(section, blockId) {
    // The defaults cover absent lists. Either list alone is enough for the section, and only when
    // both are empty is the heading dropped.
    const { title, items = [], editorItems = [] } = section;
    if (!editorItems.length && !items.length) return [];
    const modules = [heading(section, "/store/newbook")];
    if (editorItems.length) {
      // Reports know the block by this spelling.
      const picks = { blockId: `${blockId}-eitorItems`, module: title, items: editorItems };
      modules.push(Module.build("books_col4", picks));
    }
    // Rows are numbered on from the picks: after 4 of them the first row has index 4, and without
    // any it has 0.
    const rows = { blockId, module: title, fields: "outlineTags,lastUpdateTime", from: editorItems.length };
    return [...modules, ...bookRows(items, rows)];
  },
};
