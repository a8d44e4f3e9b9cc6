import { MethodChannel } from "#packages/method_channel/method_channel.ts";
import type { AppChannels } from "#wire/contract.ts";
import { NoHandlerError, SilenceError } from "#wire/port_link.ts";

const channel = new MethodChannel("zq_data");

/** So long a request is held up for what it can do without, in milliseconds. */
const PATIENCE = 5000;

const text = {
  read(value: unknown) {
    if (Number.isSafeInteger(value)) return String(value); // some apps keep ids as numbers
    if (value != null && typeof value !== "string") throw new TypeError("must be a text");
    return value ?? null; // which is an answer, such as a guest's: nothing stands for what nobody has said
  },
};

type Method = Exclude<keyof AppChannels["zq_data"], "asyncData">;

/** For what pages can't do without: see `askPatiently` of channels. */
const askPatiently = (method: Method) => channel.askPatiently(method, text);

/** The same for what an app may do without: one that doesn't know the question has none. */
async function askIfAny(method: Method) {
  try {
    return await askPatiently(method);
  } catch (error) {
    if (!(error instanceof NoHandlerError)) throw error;
    void Promise.reject(error); // so the console names it
    return null;
  }
}

function ask(method: Method) {
  const limit = AbortSignal.timeout(PATIENCE);
  return channel.ask(method, text, undefined, limit).catch((error) => {
    throw limit.aborted ? new SilenceError(`zq_data ${method}`) : error;
  });
}

/** What only the host knows. Each read asks it anew, so that a log-in shows at once; defaults are the caller's. */
export const ZqData = {
  /** The address of the service's API, if it is another than the module's own. */
  get baseUrl() {
    return askIfAny("getBaseUrl");
  },
  get deviceInfo() {
    return ask("getDeviceInfo");
  },
  get userInfo() {
    return ask("getUserInfo");
  },
  /**
   * The user's id. Empty, "0" and "-999" mean that nobody is logged in: see `getCurrentUserId`. So does none, as in an app
   * without readers.
   */
  get ktguid() {
    return askIfAny("getKtguid");
  },
  /** The user's key. */
  get ktkey() {
    return askPatiently("getKtkey");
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
    return askPatiently("getImageUrl");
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
