/*
 * Renders a like of, or an answer to, what the reader wrote in the community. PostMessage puts
 * together the sender, the new answer if there is one, and a quote of the reader's post or reply,
 * while a tap on the whole opens the thread that threadUrl gives. An id that isValidId refuses is
 * taken as deleted, and a line saying so stands in for the content.
 */
import { ExtendedRichText } from "#components/rich_text/rich_text.tsx";
import { DetailTextSpan } from "#components/rich_text/text_span.tsx";
import type { Message } from "../services/api.ts";
import { isReply } from "../services/rows.ts";
import { isValidId, ownReply, threadUrl } from "../services/threads.ts";
import { MessageArea } from "./message_area.tsx";
import { PictureBox } from "./picture_box.tsx";
import css from "./post_message.module.css";
import { Gone, Quote, QuoteLink, QuoteRichText, RichQuote } from "./quote.tsx";
import { Sender } from "./sender.tsx";

interface PostMessageProps {
  message: Message;
  isAboutReply: boolean;
}

/** Somebody likes or answers a post of the reader, or what they have said below one. */
export function PostMessage({ message, isAboutReply }: PostMessageProps) {
  const { replyUser, commentId, time, communityPostId } = message;
  // An mtype of 4 with isAboutReply gives "回复了你的回帖"; an mtype of 5 without it gives "赞了你的帖子".
  const action = `${isReply(message) ? "回复" : "赞"}了你的${isAboutReply ? "回帖" : "帖子"}`;
  const [element, elementType] = isAboutReply ? ["comments", "commentdetail"] : ["post", "commentid"];
  // A like brings no new answer, and once the post is gone the answer is left out too: a gap takes
  // its place, and the quote alone says what was deleted.
  return (
    <MessageArea element={element} elementType={elementType} commentId={commentId} time={time} url={threadUrl(message)}>
      <Sender user={replyUser} action={action} />
      {isReply(message) && isValidId(communityPostId) ? <NewReply message={message} /> : <div className={css.gap} />}
      <Quote>{isAboutReply ? <QuotedReply message={message} /> : <QuotedPost message={message} />}</Quote>
    </MessageArea>
  );
}

function NewReply({ message }: { message: Message }) {
  const { communityReplyId, communityReplyContent, communityReplyImgUrl } = message;
  if (!isValidId(communityReplyId)) return <p className={css.gone}>该回复已被删除</p>;
  // An answer may be a picture alone, so empty text is skipped; PictureBox in turn draws nothing
  // without an address.
  return (
    <div className={css.reply}>
      {communityReplyContent && (
        <ExtendedRichText
          text={communityReplyContent}
          maxLines={5}
          overflow={<DetailTextSpan />}
          imageMaxWidth={20}
          bookColor="var(--primary1)"
        />
      )}
      <PictureBox side={110} url={communityReplyImgUrl} />
    </div>
  );
}

function QuotedPost({ message }: { message: Message }) {
  const { communityPostId, communityPostTitle, communityPostContent, communityPostImgUrl } = message;
  if (!isValidId(communityPostId)) return <Gone text="该帖子已被删除" />;
  // The title is passed on even when empty, which makes RichQuote keep the text to one line.
  // QuotedReply passes none and gets two.
  return <RichQuote picture={communityPostImgUrl} title={communityPostTitle} text={communityPostContent} />;
}

function QuotedReply({ message }: { message: Message }) {
  const { communityPostId, communityPostTitle, communityPostContent } = message;
  const { communityTopReplyId, communityParentReplyId, communityParentReplyImgUrl } = message;
  // Without the post there is nothing to link to, so this one line replaces both parts of the
  // quote.
  if (!isValidId(communityPostId)) return <Gone text="该帖子已删除" />;
  // A deleted reply still leaves the link to its post below. A post without a title is named there
  // by the first line of its content.
  return (
    <>
      {isValidId(communityTopReplyId) && communityParentReplyId ? (
        <RichQuote picture={communityParentReplyImgUrl} text={ownReply(message)} />
      ) : (
        <Gone text="该回帖已被删除" />
      )}
      <QuoteLink tip="详情" url={`/post/detail/${communityPostId}`}>
        {communityPostTitle ? (
          <span className={css.title}>{communityPostTitle}</span>
        ) : (
          <QuoteRichText text={communityPostContent} maxLines={1} />
        )}
      </QuoteLink>
    </>
  );
}
