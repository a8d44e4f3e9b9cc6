import { get } from "#core/http/http.ts";
import { answer, flag, model, one, text } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { device } from "#platform/device.ts";

class GiftExchangeConfig extends model({ barConfig: text, inputBoxConfig: text, buttonConfig: text }) {}

/** What the store of iPhones wants shown, or not shown, to whom. */
class IosVisitorsConfigModel extends answer(
  one(
    model({
      /** The reader has an account of their iPhone's alone. */
      isVisitorsLogIn: flag,
      userIndexConfig: one(model({ giftConfig: text })),
      giftExchangeConfig: one(GiftExchangeConfig),
    }),
  ).required,
) {}

export const getIosVisitorsConfigInfo = () =>
  get("/api/v1/client/getIOSVisitorsLogInAndConfig", IosVisitorsConfigModel);

/** Whether the reader has an account of their iPhone's alone, which needs more said before they pay. No, while nobody knows. */
export async function isVisitor() {
  if (device.isAndroid) return false;
  try {
    return (await getIosVisitorsConfigInfo()).data.isVisitorsLogIn === true;
  } catch (error) {
    ZqLogger.error(`nobody knows whether this is a visitor: ${error}`);
    return false;
  }
}
