import { useScrollerList } from "#components/scroller/scroller.tsx";
import { api } from "./services/api.ts";
import type { Choice } from "./services/choice.ts";
import type { BooklistListModel } from "./services/models.ts";
import { bookListStore } from "./services/stores.ts";

/** The two kinds of lists that a reader has. */
export const KINDS = [
  {
    title: "我创建的",
    empty: "创建书单，向全世界安利你的喜欢",
    fields: { updateTime: true, redBean: true, commentCount: true },
    load: (_pageIndex: number) => api.getMyBookList(),
    async remove(ids: readonly string[]) {
      await api.delBatch(ids);
      for (const id of ids) bookListStore.change(id, { isDeleted: true });
    },
  },
  {
    title: "我收藏的",
    empty: "逛一逛，收藏人间精品书单",
    fields: { updateTime: true, redBean: true, ownerName: true },
    load: api.getCollectBookList,
    remove: api.cancelCollectBatch,
  },
] as const;
export const [CREATED, COLLECTED] = KINDS;

export type Kind = (typeof KINDS)[number];

/** The lists of one tab. The page knows them for both, as its header and its button depend on them. */
export function useBookLists(kind: Kind, choice: Choice, isShown: boolean) {
  return useScrollerList(async ({ pageIndex }): Promise<BooklistListModel> => kind.load(pageIndex), {
    isTimed: true,
    isOwn: true,
    idOf: (bookList) => bookList.bookListId,
    onPage({ items }, pageIndex) {
      const ids = items.map(({ bookListId = "" }) => bookListId);
      if (isShown) choice.load(ids, pageIndex === 1);
    },
  });
}

export type BookLists = ReturnType<typeof useBookLists>;
