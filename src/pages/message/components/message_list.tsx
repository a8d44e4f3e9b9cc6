/*
 * Loads the messages of one type page by page into a lazy list and shows those that rowOf has a
 * row for.
 */
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { api } from "../services/api.ts";
import { idOf, rowOf } from "../services/rows.ts";
import { MessageItem } from "./message_item.tsx";

/** The messages of one type, the newest first. */
export function MessageList({ type }: { type: number }) {
  const { frame, items } = useScrollerList(({ pageIndex, signal }) => api.getMessageList(type, pageIndex, signal), {
    idOf: (message) => idOf(message),
    isOwn: true,
  });
  const known = items.filter(rowOf);
  // When messages came but none has a row, the empty text waits for noMore, since a later page may
  // still bring one.
  return (
    <Scroller
      {...frame}
      isEmpty={frame.isEmpty || (frame.noMore && !known.length)}
      empty={ScrollerEmpty.normal("暂无消息记录")}
    >
      <LazyList items={known} itemSize={160}>
        {(message, i) => <MessageItem key={idOf(message) ?? i} message={message} />}
      </LazyList>
    </Scroller>
  );
}
