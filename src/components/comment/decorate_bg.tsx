import type { MouseEvent } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { whoActs } from "#core/user/user.ts";
import type { Comment } from "./comment.ts";
import type { CommentFields } from "./comment_fields.ts";
import css from "./comment_item.module.css";
import type { Reply } from "./reply.ts";

/** Whether the writer's background shows. Featured comments have a mark in its place. */
export const hasDecorateBg = ({ bgcUrl, userInfo }: Comment | Reply, fields: CommentFields = {}) =>
  !!bgcUrl && !!fields.decorateBg && !userInfo.better;

/** The writer's comment background, in the corner. It leads to where one gets it. */
export function DecorateBg({ comment: { bgcUrl, userInfo } }: { comment: Comment | Reply }) {
  const navigate = useNavigate();
  const open = async () => {
    if (!(await whoActs())) return;
    const { bgcId } = userInfo;
    navigate(bgcId ? `/decorate?bgcId=${bgcId}` : "/decorate?tab=bgc");
  };
  const tap = (event: MouseEvent) => {
    event.stopPropagation(); // the comment below it leads elsewhere
    void open();
  };
  return (
    <button type="button" className={css.decoration} aria-label="评论背景" onClick={tap}>
      <ZqImage src={bgcUrl} fit="contain" />
    </button>
  );
}
