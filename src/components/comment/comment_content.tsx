import type { ReactNode } from "react";
import { ExtendedRichText } from "#components/rich_text/rich_text.tsx";
import { LeadingTextSpan, TrailingTextSpan } from "#components/rich_text/text_span.tsx";
import type { User } from "#components/user_info/user.ts";
import type { Comment } from "./comment.ts";
import css from "./comment_item.module.css";
import { Reply } from "./reply.ts";

interface CommentContentProps {
  comment: Comment | Reply;
  /** Before the text. */
  tag?: ReactNode;
  text?: string;
  /** The widest that pictures in the text get. */
  imageWidth: number;
  maxLines?: number;
  isCompact?: boolean;
  onTapUser?: (user: User) => void;
}

/** The words of a comment or an answer, after whom they answer. */
export function CommentContent(props: CommentContentProps) {
  const { comment, tag, text = comment.content, imageWidth, maxLines, isCompact, onTapUser } = props;
  // An answer may be only a picture.
  const hasMore = comment instanceof Reply && (comment.replyUserName || comment.hasImg === 1);
  if (!text && !hasMore) return null;
  const leading = (
    <>
      {tag}
      <LeadingTextSpan userName={comment.replyUserName} onTap={onTapUser && (() => onTapUser(comment.replyUser))} />
    </>
  );
  return (
    <ExtendedRichText
      className={isCompact ? css.compact : css.content}
      text={text}
      leading={leading}
      trailing={comment.hasImg === 1 && <TrailingTextSpan />}
      maxLines={maxLines}
      imageMaxWidth={imageWidth}
    />
  );
}
