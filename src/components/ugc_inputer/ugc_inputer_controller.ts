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

  focus() {
    this.field?.focus({ preventScroll: true });
  }
}
