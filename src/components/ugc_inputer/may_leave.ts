import { askToLeave, isWorthAsking } from "#components/ask_to_leave/ask_to_leave.tsx";
import type { Draft } from "#core/draft/draft.ts";
import { isNothing } from "#core/draft/written.ts";
import { Toast } from "#core/modal/toast.tsx";
import type { PageContext } from "#toolkit/page_context.ts";

/** Whether the reader may go back from what they write: it is kept for them, or they are asked, and maybe go on. */
export function mayLeave(draft: Draft, context: PageContext, goOn?: () => void) {
  const written = draft.catchUp();
  const ask = async (...why: [title?: string, content?: string]) => {
    if (await askToLeave(context, ...why)) goOn?.();
  };
  if (isNothing(written) || draft.isOnItsWay) return true;
  if (!draft.place) {
    if (!isWorthAsking(written.text)) return true;
    void ask();
    return false;
  }
  if (draft.isRefused) void ask("草稿没有保存", "手机空间不足，应用关闭后内容会丢失");
  else void draft.save().then((isKept) => isKept && Toast.show("已保存草稿"));
  return !draft.isRefused;
}
