import { Button } from "#components/button/button.tsx";
import { Modal } from "#core/modal/modal.tsx";
import type { PageContext } from "#toolkit/page_context.ts";

const content = "你已享受过首开月卡6元福利，快去看其他档位福利吧！";

/** An alert as readers get it. Only its cross does something. */
export const showOpeningFailed = (context: PageContext) =>
  void Modal.alert(() => <Button mode="linear" skin="primary" text="继续开通会员" />, context, "开通失败", {
    content,
    closeable: true,
  });
