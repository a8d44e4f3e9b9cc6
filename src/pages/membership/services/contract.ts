import { hibridge } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";

/** Has the app end a contract. The reader hears why it could not. */
export async function endContract(contractCode = "") {
  try {
    await hibridge.invoke("/member/contract/delete", { contractCode });
    return true;
  } catch (error) {
    Toast.show((error instanceof HiBridgeResult && error.msg) || "网络异常");
    return false;
  }
}
