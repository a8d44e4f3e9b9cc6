import { makeObservable, observable, runInAction } from "mobx";
import { HiveInvitationDraftKeys as Keys } from "#core/io/box_keys.ts";
import { HiveManager } from "#core/io/hive_manager.ts";

/** A post that is being written. It waits on the phone until it is sent; its pictures keep themselves. */
export class PostDraft {
  title = "";
  /** What is on the phone, as far as this page knows. */
  #kept = "";
  #isSent = false;

  constructor() {
    makeObservable(this, { title: observable });
  }

  setTitle(title: string) {
    runInAction(() => {
      this.title = title;
    });
  }

  /** Brings the title back, and gives the text. */
  async load() {
    const box = await HiveManager.appBox;
    const title: string = box.get(Keys.invitationTitle, "");
    const content: string = box.get(Keys.invitationContent, "");
    this.#kept = JSON.stringify([title, content]);
    if (!this.title) this.setTitle(title);
    return content;
  }

  /** What has not changed here takes the place of nothing: another page may have written or sent the draft since. */
  async keep(content: string) {
    const { title } = this;
    const box = await HiveManager.appBox;
    const kept = JSON.stringify([title, content]);
    if (this.#isSent || kept === this.#kept) return;
    this.#kept = kept;
    await Promise.all([box.put(Keys.invitationTitle, title), box.put(Keys.invitationContent, content)]);
  }

  /** The service has it now: nothing brings it back, also not the page that is about to close. */
  async forget() {
    this.#isSent = true;
    await (await HiveManager.appBox).delete(...Object.values(Keys));
  }
}
