import { makeObservable, observable, observableRef, reaction, runInAction } from "mobx";
import { inTime } from "#core/channels/in_time.ts";
import { SenderLeftError } from "#core/http/error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { hasLeft, presentReader } from "#core/user/reader.ts";
import { getCurrentUserId } from "#core/user/user.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { isNothing, isSame, joined, leftOf, NOTHING, type Written } from "./written.ts";

/** Where a draft outlives the app, for whoever writes it. */
export interface DraftPlace {
  load(writer: string): Promise<Partial<Written>>;
  /** Also called when nothing is written any more, with an empty draft. */
  save(written: Written, writer: string): Promise<unknown>;
}

/** A reader's drafts lie under their id, a guest's under this name. */
export const GUEST = "guest";

/** The name for what a reader has begun as a guest: it takes the place of nothing that they had left before. */
export const onceGuest = (id: string) => `${GUEST}-${id}`;

/** In milliseconds: what is written is on the phone within a fifth of a second. */
const SOON = 100;

/** Those with something that the phone may not have yet. */
const unsaved = new Set<Draft>();
reaction(
  () => lifecycle.get() === "resumed",
  (isInFront) => {
    if (!isInFront) for (const draft of unsaved) void draft.save(); // the app may end at any time now
  },
);

/** A text that a reader writes, with autosave. It is the text's only owner: every open editor shows and changes it. */
export class Draft {
  /** For observers: what is typed is in it after the next frame. */
  written = NOTHING;
  /** The phone has not taken it: it lasts as long as the app runs. */
  isRefused = false;
  /** What is on its way to the service. `isAside`: an editor has been opened since, and begins with an empty text. */
  readonly #sent = new Set<{ written: Written; isAside: boolean }>();
  /** Reads what the reader has typed by now. */
  #unread?: () => string;
  /** Who read when it was begun. */
  readonly #reader = presentReader();
  /** The name under which it lies on the phone, once the app has told who writes. */
  #writer?: string;
  #saved = NOTHING;
  #loading?: Promise<void>;
  #saving?: Promise<unknown>;
  #nextSaving?: Promise<boolean>;
  #timer?: ReturnType<typeof setTimeout>;

  /** Without a place it goes with its editor. */
  constructor(readonly place?: DraftPlace) {
    makeObservable(this, { written: observableRef, isRefused: observable });
  }

  get isOnItsWay() {
    return this.#sent.size > 0;
  }

  /** Whether who writes it still reads. Who was logged out may go on, and so may a guest who logs in. */
  async isOfReader(): Promise<boolean> {
    const asker = presentReader();
    const id = await getCurrentUserId();
    if (hasLeft(asker)) return this.isOfReader(); // that was about the one before
    this.#writer ??= id ?? GUEST; // whoever is named first: of a log-in some apps tell only once the editor is open
    if (!id) return true;
    if (this.#writer === GUEST) this.#writer = onceGuest(id);
    return [id, onceGuest(id)].includes(this.#writer!);
  }

  /**
   * For an editor that opens: brings back what was kept, but not what is on its way to the service. From a slow phone it comes
   * late, and joins what has been typed by then.
   */
  open() {
    this.#putAside();
    if (isNothing(this.written)) this.#show(NOTHING);
    return this.#load().catch((error) => ZqLogger.error(`an earlier draft can't be read: ${error}`));
  }

  change(part: Partial<Written>) {
    this.#show({ ...this.written, ...part });
    unsaved.add(this);
    if (lifecycle.get() !== "resumed") void this.save();
    else this.#timer ??= setTimeout(() => void this.save(), SOON);
  }

  /** The reader has typed something. It shows first, and is read after that frame. */
  noteTyping(read: () => string) {
    if (!this.#unread) requestAnimationFrame(() => setTimeout(() => this.catchUp()));
    this.#unread = read;
    unsaved.add(this);
  }

  /** What is written, to the last letter. */
  catchUp() {
    const read = this.#unread;
    this.#unread = undefined;
    if (read) this.change({ text: read() });
    return this.written;
  }

  /**
   * Sends it, or what it held earlier. It is gone once `action` has done that, but for what the reader has written since.
   * When that fails, or gives `false`, it is there again. Nobody sends what another has written: it fails, too, when somebody
   * else has logged in since, or when the app does not say who reads.
   */
  async send<T>(action: () => T, written = this.catchUp()): Promise<Awaited<T>> {
    const sent = { written, isAside: false };
    this.#sent.add(sent);
    let isTaken = false;
    try {
      if (hasLeft(this.#reader) && !(await inTime("who reads", this.isOfReader()))) throw new SenderLeftError();
      const answer = await action();
      isTaken = answer !== false;
      return answer;
    } finally {
      this.#sent.delete(sent);
      const now = this.catchUp();
      if (sent.isAside && !isTaken) this.#show(joined(sent.written, now));
      if (!sent.isAside && isTaken) this.#show(leftOf(sent.written, now));
      void this.save();
    }
  }

  /** Puts it on the phone now. Gives whether it is there. */
  save() {
    this.catchUp();
    clearTimeout(this.#timer);
    this.#timer = undefined;
    const save = async () => {
      await this.#saving;
      this.#nextSaving = undefined;
      const saving = this.#save();
      this.#saving = saving;
      return saving;
    };
    this.#nextSaving ??= save();
    return this.#nextSaving;
  }

  /** What is on its way makes room for other words. */
  #putAside() {
    for (const sent of this.#sent) {
      if (sent.isAside || !isSame(sent.written, this.written)) continue;
      sent.isAside = true;
      this.#show(NOTHING);
    }
  }

  #show(written: Written) {
    runInAction(() => {
      this.written = written;
    });
  }

  #load() {
    this.#loading ??= this.#read().catch((error) => {
      this.#loading = undefined; // the next call tries again
      throw error;
    });
    return this.#loading;
  }

  async #read() {
    if (!this.place) return;
    if (!this.#writer) await inTime("who writes", this.isOfReader()); // or one lost answer keeps it off the phone for good
    const earlier = { ...NOTHING, ...(await this.place.load(this.#writer!)) };
    this.#saved = earlier;
    if (isNothing(earlier)) return;
    this.catchUp();
    this.#putAside();
    this.#show(joined(earlier, this.written));
  }

  async #save() {
    unsaved.delete(this);
    if (!this.place) return false;
    try {
      await this.#load(); // the stored draft comes first, or this one would take its place
      const aside = [...this.#sent].filter(({ isAside }) => isAside).map(({ written }) => written);
      const written = [...aside, this.written].reduce(joined);
      if (!isSame(written, this.#saved)) await this.place.save(written, this.#writer!);
      this.#saved = written;
      this.#setRefused(false);
    } catch (error) {
      ZqLogger.error(`a draft is not kept: ${error}`);
      if (!this.isRefused && !isNothing(this.written)) Toast.show("手机空间不足，草稿没有保存");
      this.#setRefused(true);
    }
    return !this.isRefused;
  }

  #setRefused(isRefused: boolean) {
    runInAction(() => {
      this.isRefused = isRefused;
    });
  }
}
