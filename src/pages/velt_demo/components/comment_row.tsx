/*
 * Shows one comment with its avatar, text, replies and buttons that have no handler here. It is
 * memoized, so a new render of the list skips the row as long as the same comment object is
 * passed.
 */
import { memo } from "react";
import { Avatar } from "#components/avatar/avatar.tsx";
import type { DemoComment } from "../services/api.ts";
import css from "./comment_row.module.css";

export const CommentRow = memo(function CommentRow({ comment }: { comment: DemoComment }) {
  // The length of replies is read below, so a comment without any needs an empty array.
  const { name, avatarUrl, text, likes, replies } = comment;
  return (
    <article className={css.row}>
      <Avatar size={32} avatarUrl={avatarUrl} />
      <div className={css.body}>
        <h3 className={css.name}>{name}</h3>
        <p className={css.text}>{text}</p>
        {replies.length > 0 && (
          <ul className={css.replies}>
            {replies.map((reply, i) => (
              <li key={`${i} ${reply.name}`}>
                <b>{reply.name}</b>：{reply.text}
              </li>
            ))}
          </ul>
        )}
        <div className={css.buttons}>
          <button type="button">分享</button>
          <button type="button">回复</button>
          <button type="button">赞 {likes}</button>
        </div>
      </div>
    </article>
  );
});
