import { observable, runInAction, when } from "mobx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { connectivity } from "#platform/connectivity.ts";
import { loadConfigs } from "./config_api.ts";
import { Resource } from "./models.ts";

/** The same whoever reads. */
const loaded = observable.box<Partial<Resource>>({}, { deep: false });

/** All of it or nothing: a configuration that fits only in part is not used. */
function decode(data: unknown) {
  try {
    return Resource.fromJson(data);
  } catch (error) {
    ZqLogger.error(`cloud configuration: ${error}`);
    return {};
  }
}

/**
 * Remote configuration: pictures and texts that the service can change without a new version. Each is missing until
 * they are loaded.
 */
export const ConfigResource = {
  /** Loads them, once at the start, or as soon as there is a network. */
  async init(): Promise<void> {
    await when(() => connectivity() !== "none");
    try {
      const { data } = await loadConfigs([
        "fanslevel",
        "membership",
        "membershipBenefit",
        "membershipBenefitWithZqIcon",
      ]);
      runInAction(() => loaded.set(decode(data)));
    } catch (error) {
      if (connectivity() !== "none") throw error;
      await ConfigResource.init(); // the host's word for the network comes later than the browser's
    }
  },
  get membership() {
    return loaded.get().membership;
  },
  /** The badge of a fan level stands at the level less one. */
  get fanslevel() {
    return loaded.get().fanslevel;
  },
  get membershipBenefit() {
    return loaded.get().membershipBenefit;
  },
  get membershipBenefitWithZqIcon() {
    return loaded.get().membershipBenefitWithZqIcon;
  },
};
