import { action, computed, makeObservable, observable } from "mobx";

/** The text that a reader writes, its limits, and the field that it is written in. */
export class UgcInputerController {
  text = "";
  /** Both limits are the editor's; -1 until it is there. */
  minLength = -1;
  maxLength = -1;
  /** An empty text may be published, and short ones too. */
  allowEmpty = false;
  field: HTMLTextAreaElement | null = null;
  /** Fails with it: then there may be an earlier text all the same. */
  #loading?: Promise<void>;

  constructor() {
    makeObservable(this, {
      text: observable,
      minLength: observable,
      maxLength: observable,
      allowEmpty: observable,
      length: computed,
      setText: action,
      setLimits: action,
      setAllowEmpty: action,
    });
  }

  get length() {
    return this.text.trim().length;
  }

  setText(text: string) {
    this.text = text;
  }

  setLimits(minLength: number, maxLength: number) {
    this.minLength = minLength;
    this.maxLength = maxLength;
  }

  setAllowEmpty(isAllowed: boolean) {
    this.allowEmpty = isAllowed;
  }

  /** Begins with a text that is still on its way. What the reader types meanwhile follows it. */
  load(text: Promise<string | undefined>) {
    this.#loading = text.then((loaded) => {
      const earlier = loaded?.trim();
      if (earlier) this.setText(this.text ? `${earlier}\n${this.text}` : earlier);
      this.#loading = undefined;
    });
    return this.#loading;
  }

  /** Hands the text over to be kept. Nothing takes the place of an earlier one that has not come yet. */
  keep(keepText: (text: string) => void) {
    const keep = () => keepText(this.text.trim());
    if (this.#loading) void this.#loading.then(keep, () => this.length && keep());
    else keep();
  }

  focus() {
    this.field?.focus({ preventScroll: true });
  }
}
