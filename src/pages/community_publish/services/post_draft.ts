import { makeObservable, observable, runInAction } from "mobx";
import { HiveInvitationDraftKeys as Keys } from "#core/io/box_keys.ts";
import { HiveManager } from "#core/io/hive_manager.ts";

/** A post that is being written. It waits on the phone until it is sent; its pictures keep themselves. */
export class PostDraft {
  title = "";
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
    if (!this.title) this.setTitle(box.get(Keys.invitationTitle, ""));
    return box.get(Keys.invitationContent, "");
  }

  async keep(content: string) {
    const { title } = this;
    const box = await HiveManager.appBox;
    if (this.#isSent) return;
    await Promise.all([box.put(Keys.invitationTitle, title), box.put(Keys.invitationContent, content)]);
  }

  /** The service has it now: nothing brings it back, also not the page that is about to close. */
  async forget() {
    this.#isSent = true;
    await (await HiveManager.appBox).delete(...Object.values(Keys));
  }
}
