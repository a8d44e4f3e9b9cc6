import { nativeBridge } from "#core/channels/channels.ts";
import { flag } from "#core/model/decode.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { within } from "#packages/kt_foundation/within.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";
import { NoHandlerError } from "#wire/port_link.ts";

/** So long the service needs to hear of a payment from an iPhone's store, and the app has for a word on it, in milliseconds. */
const GRANTING = 3000;

/** Asks the app of an iPhone about orders that are paid, and of which the service knows nothing. Nothing when it does not say. */
async function askOfOrders(method: "member.benefit.hasLostOrders" | "member.benefit.retryLostOrders") {
  try {
    return await within(GRANTING, nativeBridge.appChannel.ask(method, flag.required, {}));
  } catch (error) {
    if (error instanceof NoHandlerError) return false; // such an app loses none
    ZqLogger.error(`nobody knows of lost orders: ${error}`);
  }
}

/** Parts of a `Sale` of what the app's own store sells: on iPhones a payment may reach the service late, or with the app's help. */
export const appStore = {
  isHeld: async () => (device.isAndroid ? false : askOfOrders("member.benefit.hasLostOrders")),
  async settle() {
    if (device.isAndroid) return;
    if ((await appStore.isHeld()) !== false) await askOfOrders("member.benefit.retryLostOrders");
    await wait(GRANTING);
  },
};
