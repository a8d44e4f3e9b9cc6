import { nativeBridge } from "#core/channels/channels.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { flag } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";

/** Has the app put a picture into the phone's album. Gives whether it is there. */
async function saveImage(address: string) {
  try {
    return await nativeBridge.appChannel.ask("image.save", flag.required, address);
  } catch (error) {
    ZqLogger.error(`image.save: ${error}`);
    return false;
  }
}

/** The sheet that a long press on a picture opens. */
export function offerSaving(context: PageContext, address: string) {
  let saving: Promise<void> | undefined; // a second tap would put a second copy into the album
  const save = async ({ close }: PageContext) => {
    Toast.show((await saveImage(address)) ? "保存成功" : "保存失败");
    close();
  };
  return Modal.actionSheet(context, [{ text: "保存", onTap: (inside) => void (saving ??= save(inside)) }]);
}
