/*
 * Turns the home data into two rows of entrances, one with icons and one with books, which
 * buildModules places at the top. In both, a list from the editors replaces the built-in entrances
 * entirely; the two are never mixed. The row with icons therefore always has something to show,
 * while the row with books can come out empty and is then left out.
 */
import type { Nav } from "#components/store_modules/nav/nav.ts";
import type { Entrance, StoreIndexModelData } from "../services/models/store_index.ts";

const fixedEntrances: Nav[] = [
  { title: "标签", icon: "resources/imgs/store.svg#tag", url: "/tags?tagId=2" },
  { title: "新书", icon: "resources/imgs/store.svg#newbook", url: "/store/newbook" },
  { title: "书单", icon: "resources/imgs/store.svg#booklist", url: "/booklistSquare" },
  { title: "角色", icon: "resources/imgs/store.svg#role", url: "/role/rank/1" },
  { title: "出版", icon: "resources/imgs/store.svg#publish", url: "/store/publication" },
];

/** The row of entrances with icons: the editors' own, or those that never change. */
export function customEntrances({ customConfig }: StoreIndexModelData): Nav[] {
  // An empty list counts as none, so the row never disappears.
  if (!customConfig?.length) return fixedEntrances;
  return customConfig.slice(0, 5).map(({ title, imgUrl, linkUrl }) => ({ title, icon: imgUrl, url: linkUrl }));
}

/**
 * Fails for an absent entrance as well as for an empty book id.
 */
const hasBook = (entrance?: Entrance): entrance is Entrance => !!entrance?.bookId;
/** Absent counts as shown. */
const isVip = ({ isShowMemberSign }: Pick<Entrance, "isShowMemberSign">) => isShowMemberSign !== 0;

/** The row of entrances in which books stand. Without the editors' own it needs a book for each of its four. */
export function bookEntrances(data: StoreIndexModelData): Nav[] {
  const { topConfig, rankEntrance, finishedEntrance, serialBookEntrance, freeEntrance, freeOptionEntrance } = data;
  if (topConfig?.length) {
    return topConfig.map(({ title, linkUrl, bookId, bookColor, isShowMemberSign }) => ({
      title,
      url: linkUrl,
      bookId,
      bookColor,
      isVip: isVip({ isShowMemberSign }),
    }));
  }
  // The optional entrance is taken unchecked here; the next line tests it with the other three.
  const free = hasBook(freeEntrance) ? freeEntrance : freeOptionEntrance;
  // All or nothing: three entrances with books still give no row.
  if (![rankEntrance, finishedEntrance, serialBookEntrance, free].every(hasBook)) return [];
  const nav = (title: string, url: string, { bookId, bookColor }: Entrance, isVip = false): Nav => {
    return { title, url, bookId, bookColor, isVip };
  };
  // Comparing by identity tells which free entrance was chosen, and so where it leads. The calls
  // to isVip reach the function above, as the parameter of that name exists only inside nav.
  return [
    nav("排行", "/rank?rankId=yup_zq_hyyd_a", rankEntrance!),
    nav("完结", "/store/finished", finishedEntrance!, isVip(finishedEntrance!)),
    nav("连载", "/store/member-serial", serialBookEntrance!, isVip(serialBookEntrance!)),
    nav("免费", free === freeEntrance ? "/store/free" : "/tag/-20000", free!),
  ];
}
