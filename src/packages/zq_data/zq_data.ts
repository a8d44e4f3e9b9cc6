import { MethodChannel } from "#packages/method_channel/method_channel.ts";
import type { AppChannels } from "#wire/contract.ts";
import { SilenceError } from "#wire/port_link.ts";

const channel = new MethodChannel("zq_data");

/** The host knows these values by heart. One that is busy with something else holds up every request; in milliseconds. */
const PATIENCE = 5000;

const text = {
  read(value: unknown) {
    if (value != null && typeof value !== "string") throw new TypeError("must be a text");
    return value;
  },
};

function ask(method: Exclude<keyof AppChannels["zq_data"], "asyncData">) {
  const limit = AbortSignal.timeout(PATIENCE);
  return channel.ask(method, text, undefined, limit).catch((error) => {
    throw limit.aborted ? new SilenceError(`zq_data ${method}`) : error;
  });
}

/** What only the host knows. Each read asks it anew, so that a log-in shows at once; defaults are the caller's. */
export const ZqData = {
  /** The address of the service's API. */
  get baseUrl() {
    return ask("getBaseUrl");
  },
  get deviceInfo() {
    return ask("getDeviceInfo");
  },
  get userInfo() {
    return ask("getUserInfo");
  },
  /** The user's id. Empty, "0" and "-999" mean that nobody is logged in: see `getCurrentUserId`. */
  get ktguid() {
    return ask("getKtguid");
  },
  /** The user's key. */
  get ktkey() {
    return ask("getKtkey");
  },
  get appId() {
    return ask("getAppId");
  },
  get areaId() {
    return ask("getAreaId");
  },
  /** Where the app was distributed. */
  get channel() {
    return ask("getChannel");
  },
  /** The device's identifier. */
  get pemio() {
    return ask("getPemio");
  },
  /** The address that pictures lie below. */
  get imageUrl() {
    return ask("getImageUrl");
  },
  get deviceReportInfo() {
    return ask("getDeviceReportInfo");
  },
  get platformVersion() {
    return ask("getPlatformVersion");
  },
  /** Lets the host synchronise its data. */
  asyncData: () => channel.invoke("asyncData"),
};
