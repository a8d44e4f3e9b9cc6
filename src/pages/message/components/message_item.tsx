/*
 * Draws a message by the kind of row that rowOf makes of it, handing the message and the row's own
 * fields on as props.
 */
import { memo } from "react";
import type { Message } from "../services/api.ts";
import { rowOf } from "../services/rows.ts";
import css from "./message_item.module.css";
import { NoticeMessage } from "./notice_message.tsx";
import { PostMessage } from "./post_message.tsx";
import { TalkMessage } from "./talk_message.tsx";

/** One message, as its kind shows. */
export const MessageItem = memo(function MessageItem({ message }: { message: Message }) {
  const row = rowOf(message);
  // Without a row the div stays empty; MessageList keeps such messages out beforehand.
  return (
    <div className={css.item}>
      {row?.kind === "talk" && <TalkMessage message={message} {...row} />}
      {row?.kind === "post" && <PostMessage message={message} {...row} />}
      {row?.kind === "notice" && <NoticeMessage message={message} {...row} />}
    </div>
  );
});
