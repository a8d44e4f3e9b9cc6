import { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { whoPays } from "#core/user/user.ts";
import { api } from "./api.ts";
import { decorationUser, type Worn } from "./decoration_user.ts";
import type { Bgc, Pendant } from "./decorations.ts";
import { wardrobe } from "./wardrobe.ts";

const changes = new OneAtATime();

/** Something is being put on or taken off: whatever else does so is off meanwhile. */
export const isChanging = () => changes.isRunning;

/** Changes what the reader wears, and tells how it went; true when it did. */
async function change(send: () => Promise<unknown>, success: string, failure: string, then: () => void) {
  let isChanged = false;
  await changes.run(async () => {
    if (!(await whoPays({ fromPurchase: false }))) return; // what the page showed a guest is not true for who logs in
    try {
      await send();
    } catch (error) {
      wardrobe.invalidate(); // the item may have run out
      return defaultOnError(error, failure);
    }
    then();
    Toast.show(success);
    isChanged = true;
  });
  return isChanged;
}

export const wear = (kind: Worn, item: Pendant | Bgc) =>
  change(
    () => api.wear(kind, item.id),
    "使用成功",
    "使用失败，请稍后再试",
    () => decorationUser.wear(kind, item),
  );

/** Takes off what they wear. */
export const takeOff = (kind: Worn) =>
  change(
    () => api.takeOff(kind, decorationUser.worn(kind).id),
    "已恢复默认",
    "恢复默认失败，请稍后再试",
    () => decorationUser.wear(kind),
  );
