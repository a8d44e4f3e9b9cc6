import { makeObservable, observable, runInAction } from "mobx";
import { date } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";

/** The days of the policy that holds now, and of the one before. */
export const POLICY_DATE = new Date(2021, 7, 31);
export const FORMER_POLICY_DATE = new Date(2021, 7, 27);

const SEEN = "privacyPolicyScreenTime";

/**
 * Whether there is a privacy policy that nobody has opened on this phone, the same whoever reads. Not before the phone has
 * told what they know.
 */
class PolicyBadge {
  isSet = false;
  #isSeen = false;
  readonly #read = this.#load();

  constructor() {
    makeObservable(this, { isSet: observable });
  }

  async #load() {
    const seen = await Storage.getIfReady(SEEN, date);
    this.#isSeen = !!seen && seen >= POLICY_DATE;
    this.#show(!this.#isSeen && (await Storage.isKnown()));
  }

  #show(isSet: boolean) {
    runInAction(() => {
      this.isSet = isSet;
    });
  }

  /** The reader has the policy before them. */
  async markSeen() {
    await this.#read;
    if (this.#isSeen) return;
    this.#isSeen = true;
    this.#show(false);
    await Storage.setItem(SEEN, POLICY_DATE);
  }
}

export const policyBadge = new PolicyBadge();
