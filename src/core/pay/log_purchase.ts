import { post } from "#core/http/http.ts";
import { ResponseDataBaseModel } from "#core/model/decode.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

/** What was bought, as the maker's books number it. */
const KINDS = { membership: 2, decoration: 3 };

async function goReportAppLog(kind: keyof typeof KINDS) {
  const pemio = await ZqData.pemio;
  const content = JSON.stringify({ pemio, consumeType: KINDS[kind], consumeTime: Date.now() });
  await post("/logreport/groupInfo/reportAppLog", ResponseDataBaseModel, { type: 4, content });
}

/** Notes a purchase for the maker's books. Nobody waits for it. */
export const logPurchase = (kind: keyof typeof KINDS) =>
  void goReportAppLog(kind).catch((error) => ZqLogger.error(`a purchase is not logged: ${error}`));
