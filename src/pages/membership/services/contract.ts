import { hibridge } from "#core/channels/channels.ts";
import { tellRefusal } from "#core/channels/tell_refusal.ts";

/** Has the app end a contract. The reader hears why it could not. */
export async function endContract(contractCode = "") {
  try {
    await hibridge.invoke("/member/contract/delete", { contractCode });
    return true;
  } catch (error) {
    tellRefusal(error);
    return false;
  }
}
