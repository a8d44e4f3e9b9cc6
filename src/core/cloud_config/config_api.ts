import { API_LABEL, CONFIG_API, CONFIG_LABEL } from "#core/http/addresses.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { service } from "#core/http/service.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { device } from "#platform/device.ts";
import { CloudConfigModel } from "./models.ts";

const { get, ensure } = service(dioManager.client, { baseUrl: CONFIG_API, isForAnybody: true });

/** The configuration stands beside the API: on the same stage, but a pre-release reads the test configuration. */
async function getFullUrl(path: string) {
  const base = (await ZqData.baseUrl) || CONFIG_API;
  return base.replace(API_LABEL, CONFIG_LABEL).replace(/\/$/, "").replace("pre", "oa") + path;
}

/** An app that does not name its version gets what the module's first release got. */
const version = () => device.appVersion ?? "8.13.0";

/** The configuration service's entries for this version of the app. */
export const configApi = {
  loadOnlyConfig: async (key: string) =>
    get(await getFullUrl(`/zqAppConfig/${key}`), CloudConfigModel, { version: version() }),
  loadManyConfigs: async (configKeys: string[]) =>
    ensure(
      await getFullUrl("/zqAppConfig"),
      CloudConfigModel,
      { version: version(), configKeys },
      { sender: undefined },
    ),
};

export const loadConfigs = (keys: string[]) =>
  keys.length === 1 ? configApi.loadOnlyConfig(keys[0]!) : configApi.loadManyConfigs(keys);
