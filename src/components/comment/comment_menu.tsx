import { ActionMenu } from "#components/action_menu/action_menu.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./comment_menu.module.css";

/** At the end of the header of a comment's page: deletes the reader's own, and reports all others. */
export const CommentMenu = ({ isOwn, onTap }: { isOwn: boolean; onTap: () => void }) => (
  <ActionMenu.w90 actions={[ActionMenu.createAction(onTap, isOwn ? "删除" : "举报")]}>
    <span className={css.more} role="img" aria-label="更多">
      <SvgIcon name="resources/icons/more.svg" width={ppx(18)} height={ppx(4)} />
    </span>
  </ActionMenu.w90>
);
