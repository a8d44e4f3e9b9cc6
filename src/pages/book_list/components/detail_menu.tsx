/*
 * Builds the menu of a book list's page. The owner can edit, share and delete; others can share
 * and report. Until `info` has arrived the menu is that of a visitor, and reporting does nothing.
 * Editing and deleting check first whether the list allows it and answer with a message if not.
 */
import { ActionMenu } from "#components/action_menu/action_menu.tsx";
import { Application } from "#core/application.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { confirmDelete } from "#core/modal/confirm_delete.ts";
import { Toast } from "#core/modal/toast.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { whoActs } from "#core/user/user.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import { RECOMMENDED, whyNotEditable } from "../services/editable.ts";
import type { BookListInfo } from "../services/models.ts";
import { shareBookList } from "../services/share.ts";
import { bookListStore } from "../services/stores.ts";
import css from "./detail_menu.module.css";

function edit(context: PageContext, info: BookListInfo | undefined) {
  const reason = whyNotEditable(info);
  if (reason) return Toast.show(reason);
  if (!info?.id) return Toast.show("书单异常，请刷新后重试");
  const { bookListName = "", recommendation = "" } = info;
  // The present texts travel in the address to fill the edit page. `URLSearchParams` encodes them,
  // so an `&` or `=` in a name doesn't break the query.
  const texts = new URLSearchParams({ booklistName: bookListName, booklistDesc: recommendation });
  void Application.router.navigateTo(context, `/booklist/${info.id}/edit?${texts}`);
}

function askToDelete(context: PageContext, { id = "", isRec }: BookListInfo) {
  // A recommended list is refused before the question is even asked.
  if (isRec === 1) return Toast.show(RECOMMENDED);
  const remove = async () => {
    try {
      await api.delBookList(id);
    } catch (error) {
      return defaultOnError(error);
    }
    // Marks the list in the shared store before the page closes, so that other screens can learn
    // of it. A failed request returns earlier: the list stays unmarked and the page open.
    bookListStore.change(id, { isDeleted: true });
    Toast.show("删除成功");
    context.close();
  };
  confirmDelete(context, "删除这个书单吗？", remove);
}

async function report({ id = "", ownerName = "" }: BookListInfo) {
  // Nothing is sent unless there is a user to act.
  if (await whoActs()) api.reportBookList(id, ownerName);
}

/** What else can be done with a list, by its owner and by others. */
export function DetailMenu({ info }: { info?: BookListInfo }) {
  const context = usePageContext();
  const share = ActionMenu.createAction(() => void shareBookList(info), "分享");
  const actions =
    info?.isOwner === 1
      ? [
          ActionMenu.createAction(() => edit(context, info), "编辑"),
          share,
          ActionMenu.createAction(() => askToDelete(context, info), "删除"),
        ]
      : [share, ActionMenu.createAction(() => void (info && report(info)), "举报")];
  return (
    <ActionMenu.w90 actions={actions}>
      <span className={css.more} role="img" aria-label="更多">
        <SvgIcon name="resources/icons/more.svg" width={ppx(18)} height={ppx(4)} />
      </span>
    </ActionMenu.w90>
  );
}
