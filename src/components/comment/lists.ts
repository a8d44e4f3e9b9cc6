import { useEffect, useEffectEvent, useRef, useState } from "react";
import { AnchorController } from "#components/anchor/anchor.tsx";
import type { Comment } from "#components/comment/comment.ts";
import type { Reply } from "#components/comment/reply.ts";
import { commentStore, replyStore } from "#components/comment/store.ts";
import {
  type ListLoad,
  type ListPage,
  ScrollerFooter,
  type ScrollerLoad,
  useScrollerList,
} from "#components/scroller/scroller.tsx";
import { Loading } from "#core/modal/loading.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { keepQuiet } from "./write_comment.ts";

/** A list this short ends without a line that says "no more". */
const SHORT = 5;

const idOfComment = ({ commentId }: Comment) => commentId;
const idOfReply = ({ replyId }: Reply) => replyId;
/** A comment that many like may stand twice: at the head, and in its own place. */
export const keyOfComment = ({ commentId, isHotComment }: Comment) => `${commentId} ${isHotComment}`;

/** `tell` is for `orTell`; absent: as usual. */
type TalkLoad = { tell?: typeof keepQuiet };

/**
 * A list of comments or answers. Another order, or what the reader adds, loads it anew under a loading overlay; what is
 * deleted anywhere leaves it.
 */
function useTalk<Item, Page extends ListPage<Item>, Order = undefined>(
  loadPage: (load: ListLoad<Order> & TalkLoad) => Promise<Page>,
  idOf: (item: Item) => string | undefined,
  store: { keep: (items: readonly Item[]) => unknown } & Pick<typeof commentStore, "isDeleted" | "onDelete">,
  keyOf = idOf,
  order?: Order,
) {
  const context = usePageContext();
  const isAdding = useRef(false);
  const load = (request: ListLoad<Order>) => loadPage({ ...request, tell: isAdding.current ? keepQuiet : undefined });
  const { frame, ...list } = useScrollerList(load, {
    isTimed: true,
    idOf: (item) => keyOf(item as Item),
    order,
    onPage: ({ items = [] }) => store.keep(items),
  });
  const dropDeleted = useEffectEvent(() => list.removeItems((item) => store.isDeleted(idOf(item as Item))));
  useEffect(() => store.onDelete(() => dropDeleted()), [store]);
  const [anchor] = useState(() => new AnchorController());
  const onRefresh = async (_: object, load: ScrollerLoad) => {
    const hide = context.isInFront ? Loading.show(context) : undefined; // not over a sheet in which they write on
    await frame.onLoad(load).finally(hide);
  };
  const footer = list.items.length > SHORT ? ScrollerFooter.imageNoMore() : undefined;
  /** For readers who have added to it: begins anew at its anchor, maybe in the order in which theirs comes first. */
  const showAnew = async (order?: Order) => {
    isAdding.current = true;
    await Promise.allSettled([anchor.scrollIntoView(), list.show(order)]); // the page may have closed
    isAdding.current = false;
  };
  const goToAnchor: typeof anchor.scrollIntoView = (options) => anchor.scrollIntoView(options);
  return { ...list, anchor: anchor.buildAnchor(), goToAnchor, showAnew, frame: { ...frame, footer, onRefresh } };
}

/** The comments of a page, for an `observer`. */
export function useComments<Page extends ListPage<Comment>, Order = undefined>(
  loadPage: (load: ListLoad<Order> & TalkLoad) => Promise<Page>,
  { order }: { order?: Order } = {},
) {
  const { frame, ...list } = useTalk<Comment, Page, Order>(loadPage, idOfComment, commentStore, keyOfComment, order);
  /** It may have been deleted while the page that holds it was on its way. */
  const isDeleted = ({ commentId }: Comment) => commentStore.isDeleted(commentId);
  const isEmpty = frame.isEmpty || (frame.noMore && (list.items as readonly Comment[]).every(isDeleted));
  return { ...list, frame: { ...frame, isEmpty } };
}

/** The answers to the comment of a page. */
export const useReplies = <Page extends ListPage<Reply>>(loadPage: (load: ScrollerLoad & TalkLoad) => Promise<Page>) =>
  useTalk<Reply, Page>(loadPage, idOfReply, replyStore);
