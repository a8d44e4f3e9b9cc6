import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { api } from "../services/api.ts";
import { rowOf } from "../services/rows.ts";
import { MessageItem } from "./message_item.tsx";

/** The messages of one type, the newest first. */
export function MessageList({ type }: { type: number }) {
  const { frame, items } = useScrollerList(({ pageIndex, signal }) => api.getMessageList(type, pageIndex, signal), {
    idOf: ({ messageId }) => messageId,
    isOwn: true,
  });
  return (
    <Scroller {...frame} empty={ScrollerEmpty.normal("暂无消息记录")}>
      <LazyList items={items.filter(rowOf)} itemSize={160}>
        {(message, i) => <MessageItem key={message.messageId ?? i} message={message} />}
      </LazyList>
    </Scroller>
  );
}
