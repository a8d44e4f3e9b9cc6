/*
 * Builds one sample of every store module type from live store data, preceded by three components
 * that are built outside the module registry. One load function fetches three responses, maps them
 * into typed options and turns these into elements. The page keeps the resulting list in state and
 * renders each element in its own Guard. Nothing is shown until all three requests have resolved.
 */
import { type ReactElement, useEffect, useState } from "react";
import { Book } from "#components/book_item/book.ts";
import { Guard } from "#components/exception/guard.tsx";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { Module, type ModuleOptions, type ModuleType } from "#components/store_modules/module.tsx";
import { TitleModule } from "#components/store_modules/title_module.tsx";
import { StringColor } from "#core/theme/string_color.ts";
import { TopBanner, TopBannerModel } from "#pages/book_store/components/top_banner/top_banner.tsx";
import { api } from "#pages/book_store/services/api.ts";
import { TopRanksRow1 } from "#pages/book_store/shared/top_ranks/top_ranks_row1.tsx";
import { Sample } from "../components/sample.tsx";

/**
 * Maps each title to the fragment id of its symbol in the shared store.svg, so 标签 loads
 * store.svg#tag. The entry order is the order on screen.
 */
const ICONS = { 标签: "tag", 新书: "newbook", 书单: "booklist", 角色: "role", 出版: "publish" };

/**
 * Parsed once at module load and handed to the title component as ready colours.
 */
const MEMBER_COLORS = StringColor.fromMultiple(["#FF3F84", "#FFA87C"]);

async function load() {
  // The requests run in parallel and the destructuring follows their order. If one rejects, the
  // whole load rejects and the list stays empty.
  const [{ data: store }, { data: more }, { data: love }] = await Promise.all([
    api.getStoreIndex(1),
    api.getStoreIndex(2),
    api.getStoreCategory("1", 1),
  ]);
  // The order must match the four titles of nav_col4, which are joined to it by index: 排行 takes
  // rankEntrance, 完结 takes finishedEntrance.
  const entrances = [store.rankEntrance, store.finishedEntrance, store.serialBookEntrance, store.freeEntrance];
  // The non-null assertions here and below state a precondition for the compiler and check nothing
  // at run time: the responses must contain these sections.
  const books = store.finishBooks!.items!;
  const tags = more.tagList!.items!;
  const ranks = store.ranks!.items!;
  // A pool of replacements for books_col4_rec. Each replacement pops the last book, so none is
  // handed out twice and the pool shrinks with use.
  const spare = Book.multipleDecode(more.gameBooks!.items);
  // The mapped type demands an entry for each ModuleType and checks its options against that type,
  // so adding a module type without a sample here fails to compile. Slices fit the items to the
  // layout, as with four books for a row of four.
  const samples: { [Type in ModuleType]: ModuleOptions<Type> } = {
    nav_col4: {
      items: ["排行", "完结", "连载", "免费"].map((title, i) => ({
        title,
        url: "/store/finished",
        bookId: entrances[i]?.bookId,
        isVip: i === 1 || i === 2,
      })),
    },
    nav_col5: {
      items: Object.entries(ICONS).map(([title, icon]) => ({
        title,
        icon: `resources/imgs/store.svg#${icon}`,
        url: "/tags",
      })),
    },
    notice_swiper: { url: "/store/allrecommend", items: store.latestActList! },
    title: { title: "限时免费", titleTag: "NEW", countdownSeconds: 7200, actionTitle: "更多", actionUrl: "/tags" },
    banner_swiper: { items: more.adList! },
    roles: { module: "角色", maleRoles: store.roles!.roleMale!, femaleRoles: store.roles!.roleFemale! },
    tags_col3: { module: "标签", items: tags },
    tags_col5: { items: tags },
    tags_colorful: { items: tags.slice(0, 5), colors: ["#FFEFF2", "#FFD8E0"] },
    ranks_tabify_col4: { module: "新用户榜单", items: store.newbieRanks!.items! },
    ranks_tabify_col2: { module: "会员金榜", items: ranks, fields: "tags,authorName,rankTag" },
    ranks_tabify_simple: { module: "热门榜单", items: ranks },
    ranks_expanded: { module: "热门榜单", items: ranks },
    books_buyable: { items: books, recPageName: "finished", recName: "halfPriceBooksInfo" },
    books_col1: { items: books.slice(0, 2) },
    books_col2: { items: books.slice(0, 4) },
    books_col4: { items: books.slice(0, 4), fields: "authorName" },
    books_col4_or_row1: { items: books.slice(0, 8), fields: "tags" },
    books_row1: { items: books },
    books_top1_col2: { items: more.modernLoveBooks!.items! },
    books_top1_col4: { items: more.modernLoveBooks!.items! },
    books_col4_rec: { items: books.slice(0, 4), fields: "reason,unlike,tags", replaceBook: async () => spare.pop()! },
    more_ltr_book: { book: books[0], index: 0, fields: "unlike,tags" },
    custom: { builder: () => <ModuleTitle title="页面自己的内容" /> },
  };
  // Reshapes the category response into the options of TopRanksRow1; note that its jumpTitle
  // becomes actionTitle.
  const topRanks = {
    module: love.topRankInfo!.title,
    ranks: love.topRankInfo!.items!,
    actionTitle: love.topRankInfo!.jumpTitle,
    fields: "tags,rankTag",
    colors: ["#FF98C2", "#FF6188", "#FF6188"],
  };
  // Object.entries widens the keys to string and loses the link between a type and its options, so
  // the casts restore what the mapped type above has already checked.
  const modules = Object.entries(samples).map(([type, options]) => ({
    type,
    module: Module.build(type as ModuleType, options as any),
  }));
  // These lie outside ModuleType and are named by hand. The names also serve as React keys, so
  // they must differ from the module types.
  const tops = [
    { type: "TopBanner", module: <TopBanner data={TopBannerModel.fromJson(store.topAdList![0])} /> },
    { type: "TitleModule", module: <TitleModule title="会员金榜" actionTitle="更多" colors={MEMBER_COLORS} /> },
    { type: "TopRanksRow1", module: TopRanksRow1.build(topRanks) },
  ];
  return [...tops, ...modules];
}

export default function StoreModules() {
  const [samples, setSamples] = useState<{ type: string; module: ReactElement }[]>([]);
  // Runs once on mount. The list is set in one go, so modules never appear one by one.
  useEffect(() => void load().then(setSamples), []);
  return samples.map(({ type, module }) => (
    <Sample key={type} title={type} isWide>
      <Guard>{module}</Guard>
    </Sample>
  ));
}
