import { makeObservable, observable, runInAction } from "mobx";
import { HiveInvitationDraftKeys as Keys } from "#core/io/box_keys.ts";
import { HiveManager } from "#core/io/hive_manager.ts";

type Draft = readonly [title: string, content: string];

/** The last draft while the phone doesn't have it. Where there is no room for it, it waits here as long as the app runs. */
let unstored: Draft | undefined;

async function read(): Promise<Draft> {
  const box = await HiveManager.draftBox;
  return [box.get(Keys.invitationTitle, ""), box.get(Keys.invitationContent, "")];
}

async function store(draft: Draft) {
  unstored = draft;
  const box = await HiveManager.appBox;
  await Promise.all([box.put(Keys.invitationTitle, draft[0]), box.put(Keys.invitationContent, draft[1])]);
  await box.sync();
  if (unstored === draft) unstored = undefined;
}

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
    const isStored = !unstored;
    const [title, content] = unstored ?? (await read());
    if (isStored) this.#kept = JSON.stringify([title, content]);
    if (!this.title) this.setTitle(title);
    return content;
  }

  /**
   * Fails when the phone doesn't take it. What has not changed here takes the place of nothing: another page may have
   * written or sent the draft since.
   */
  async keep(content: string) {
    const draft: Draft = [this.title, content];
    const kept = JSON.stringify(draft);
    if (this.#isSent || kept === this.#kept) return;
    this.#kept = kept;
    try {
      await store(draft);
    } catch (error) {
      this.#kept = ""; // the same text is to be tried again
      throw error;
    }
  }

  /** The service has it now: nothing brings it back, also not the page that is about to close. */
  async forget() {
    this.#isSent = true;
    unstored = undefined;
    await (await HiveManager.appBox).delete(...Object.values(Keys));
  }
}
