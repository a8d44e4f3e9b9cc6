import { Button } from "#components/button/button.tsx";
import { isNothing } from "#core/draft/written.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { UgcInputerController } from "./ugc_inputer_controller.ts";

/** So many characters are typed anew soon enough, and gone without a question. */
const FEW = 10;

async function ask(context: PageContext, title: string, content?: string) {
  const isSure = await Modal.alert<boolean>(
    ({ close }) => (
      <>
        <Button mode="linear" skin="hollow" width={ppx(100)} text="离开" onTap={() => close(true)} />
        <Button mode="linear" skin="primary" width={ppx(100)} text="继续写" onTap={() => close()} />
      </>
    ),
    context,
    title,
    { content },
  );
  if (isSure) context.close();
}

/** Whether the reader may go back from what they write: it is kept for them, or they are asked. */
export function mayLeave(inputer: UgcInputerController, context: PageContext) {
  const { draft } = inputer;
  if (isNothing(draft.catchUp()) || draft.isOnItsWay) return true;
  if (!draft.place) {
    const isShort = inputer.length <= FEW;
    if (!isShort) void ask(context, "放弃写下的内容？");
    return isShort;
  }
  if (draft.isRefused) void ask(context, "草稿没有保存", "手机空间不足，应用关闭后内容会丢失");
  else void draft.save().then((isKept) => isKept && Toast.show("已保存草稿"));
  return !draft.isRefused;
}
