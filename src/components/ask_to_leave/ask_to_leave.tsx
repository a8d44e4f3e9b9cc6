import { Button } from "#components/button/button.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { type PageContext, usePageContext, usePopGuard } from "#toolkit/page_context.ts";

/** A text this short is soon typed again, and is given up without a question. */
const FEW = 10;

export const isWorthAsking = (text: string) => text.trim().length > FEW;

/** Asks readers whether they mean it, and closes the page when they do. Gives whether they stay. */
export async function askToLeave(context: PageContext, title = "放弃写下的内容？", content?: string) {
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
  return !isSure;
}

/**
 * Warns of unsaved changes in a form without a draft: going back asks first where it would lose more than a few words
 * that are not `saved`.
 */
export function useAskToLeave(text: string, saved = "") {
  const context = usePageContext();
  const ask = () => {
    void askToLeave(context);
    return false;
  };
  usePopGuard(ask, text !== saved && isWorthAsking(text));
}
