import { action, computed, makeObservable, observable } from "mobx";
import { RichTextUtils } from "#components/rich_text/rich_text_utils.ts";
import { insertText, insertUnseen } from "./editor_text.ts";

/** The text that a reader writes, in its markup, its limits, and the field and the keyboard that it is written with. */
export class UgcInputerController {
  text = "";
  /** Both limits are the editor's; -1 until it is there. */
  minLength = -1;
  maxLength = -1;
  /** An empty text may be published, and short ones too. */
  allowEmpty = false;
  /** Which panel stands in the keyboard's place; empty: the keyboard itself. */
  pickerName = "";
  field: HTMLElement | null = null;
  /** Where the caret was when the field lost the focus. */
  #saved?: Range;
  /** Reads what the field holds by now. */
  #unread?: () => string;
  /** Fails with it: then there may be an earlier text all the same. */
  #loading?: Promise<void>;

  constructor() {
    makeObservable(this, {
      text: observable,
      minLength: observable,
      maxLength: observable,
      allowEmpty: observable,
      pickerName: observable,
      result: computed,
      length: computed,
      setText: action,
      setLimits: action,
      setAllowEmpty: action,
      pick: action,
    });
  }

  /** What the text shows and what is in it. */
  get result() {
    return RichTextUtils.build(this.text.trim());
  }

  get length() {
    return this.result.lengthText.length;
  }

  setText(text: string) {
    this.text = text;
  }

  /** The reader has typed something. It shows first, and is read after that frame. */
  noteTyping(read: () => string) {
    if (!this.#unread) requestAnimationFrame(() => setTimeout(() => this.catchUp()));
    this.#unread = read;
  }

  /** For who needs the text to the last letter. */
  catchUp() {
    const read = this.#unread;
    this.#unread = undefined;
    if (read) this.setText(read());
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
      this.catchUp();
      if (earlier) this.setText(this.text ? `${earlier}\n${this.text}` : earlier);
      this.#loading = undefined;
    });
    return this.#loading;
  }

  /** Hands the text over to be kept. Nothing takes the place of an earlier one that has not come yet. */
  keep(keepText: (text: string) => void) {
    this.catchUp();
    const keep = () => keepText(this.text.trim());
    if (this.#loading) void this.#loading.then(keep, () => this.length && keep());
    else keep();
  }

  /** Puts an emoji, a picture or a book where the caret is or was. */
  addText(markup: string) {
    this.pick(this.pickerName); // ends what an input method has begun, which would take the place of this
    if (this.field === document.activeElement) insertText(markup);
    else if (this.field) this.#saved = insertUnseen(this.field, this.#saved, markup);
  }

  /** Shows a panel in the keyboard's place, or with an empty name the keyboard. The caret stays where it is. */
  pick(name: string) {
    this.pickerName = name;
    if (!this.field) return;
    this.field.inputMode = name ? "none" : "";
    this.field.blur(); // phones look at the mode when a field gets the focus
    this.field.focus({ preventScroll: true });
  }

  focus() {
    this.pick("");
  }

  saveCaret() {
    const selection = getSelection();
    const isHere = selection?.rangeCount && this.field?.contains(selection.anchorNode);
    if (isHere) this.#saved = selection.getRangeAt(0).cloneRange();
  }

  restoreCaret() {
    if (!this.#saved || !this.field?.contains(this.#saved.startContainer)) return;
    getSelection()?.removeAllRanges();
    getSelection()?.addRange(this.#saved);
  }
}
