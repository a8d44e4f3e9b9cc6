import { observable, runInAction, when } from "mobx";
import { untilAnswered } from "#core/user/until_answered.ts";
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
  /** Loads them at the start, or as soon as the service can be reached. */
  async init() {
    await when(() => connectivity() !== "none");
    const onFailure = (error: unknown) => void Promise.reject(error); // so the app hears of it
    await untilAnswered(
      () => loadConfigs(["fanslevel", "membership", "membershipBenefit", "membershipBenefitWithZqIcon"]),
      { page: null, signal: new AbortController().signal, onFailure },
      ({ data }) => runInAction(() => loaded.set(decode(data))),
    );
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
