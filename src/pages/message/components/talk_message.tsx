/*
 * Lays out a message from the Talk that rowOf made for it: the sender, the text of the answer,
 * then a quote of the reader's words with a link to what they were about. Taps go two ways:
 * MessageArea opens the conversation, while QuoteLink opens the book, chapter, role or book list
 * and keeps the tap from the message.
 */
import type { Message } from "../services/api.ts";
import { isReply } from "../services/rows.ts";
import type { Talk } from "../services/talks.ts";
import { MessageArea } from "./message_area.tsx";
import { Quote, QuoteLink, QuoteText } from "./quote.tsx";
import { Sender } from "./sender.tsx";
import css from "./talk_message.module.css";

interface TalkMessageProps {
  message: Message;
  talk: Talk;
  isAboutReply: boolean;
}

/** Somebody likes or answers what the reader has said of a book, a chapter, a character or a book list. */
export function TalkMessage({ message, talk, isAboutReply }: TalkMessageProps) {
  const { replyUser, replyContent, replyComentContent, replyReplyerName, commentId, time } = message;
  const { name, element, url, link } = talk;
  // A like of an answer below a chapter reads "赞了你的本章说回复".
  const action = `${isReply(message) ? "回复" : "赞"}了你的${name}${isAboutReply ? "回复" : ""}`;
  // For a like the paragraph holds false, which React draws as nothing. The link is part of the
  // quote, so without replyComentContent neither shows. An empty replyReplyerName adds no "回复@" in
  // front.
  return (
    <MessageArea url={url} element={element} elementType="commentid" commentId={commentId} time={time}>
      <Sender user={replyUser} action={action} />
      <p className={css.reply}>{isReply(message) && replyContent.replace(/\s+/g, " ")}</p>
      {replyComentContent && (
        <div className={css.quote}>
          <Quote>
            <QuoteText text={`${replyReplyerName && `回复@${replyReplyerName}：`}${replyComentContent}`} />
            {link && (
              <QuoteLink tip={link.tip} url={link.url}>
                <span className={css.place}>
                  <span className={css.name}>{link.before}</span>
                  <span className={css.name}>{link.title}</span>
                  {link.after && <span>{link.after}</span>}
                </span>
              </QuoteLink>
            )}
          </Quote>
        </div>
      )}
    </MessageArea>
  );
}
