import { flag } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { hibridge } from "./channels.ts";

/** Whether the app says that it is a build for engineers. One that says nothing is taken for what readers have. */
export async function isDebugBuild() {
  try {
    return await hibridge.ask("/app/isDebug", flag.or(false));
  } catch (error) {
    ZqLogger.debug(`taken for a released app: ${error}`);
    return false;
  }
}
