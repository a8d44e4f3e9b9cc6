import { get } from "#core/http/http.ts";
import { answer, int, list, map, model, one, text } from "#core/model/decode.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";

const NAME = "get_common_config";

/** What the service sets for all readers. */
class CommonConfig extends model({
  checkNoticeList: list(text).required,
  websocketInfo: map.required,
  giftImgInfo: map.required,
  giftImgWebpInfo: map.required,
  /** 1: readers may post videos. */
  enableVideoComment: int,
}) {}

class CommonConfigAnswer extends answer(map.required) {}
class KeptConfig extends answer(one(CommonConfig).required) {}

let loading: Promise<void> | undefined;

async function load() {
  const { code, msg, data } = await get("/api/v1/client/getCommonConfig", CommonConfigAnswer);
  CommonConfig.fromJson(data);
  await (await HiveManager.box(NAME)).put(NAME, { code, msg, data });
}

/** Asks for the settings, once for each run of the app; the box keeps them for the next. After a failure another page tries again. */
export function refreshCommonConfig() {
  loading ??= load().catch((error) => {
    loading = undefined;
    ZqLogger.debug(`the settings stay as they were: ${error}`);
  });
  return loading;
}

/** Whether readers may post videos. No while nobody has said so. */
export async function canPostVideos() {
  const kept = (await HiveManager.box(NAME)).getIfReady(NAME, one(KeptConfig));
  return kept?.data.enableVideoComment === 1;
}
