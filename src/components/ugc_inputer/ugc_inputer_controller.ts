import { action, computed, makeObservable, observable } from "mobx";
import { RichTextUtils } from "#components/rich_text/rich_text_utils.ts";
import { Draft } from "#core/draft/draft.ts";
import { insertText } from "./editor_text.ts";

/** How a reader writes a draft's text: its limits, and the field and the keyboard that it is written with. */
export class UgcInputerController {
  /** Both limits are the editor's; -1 until it is there. */
  minLength = -1;
  maxLength = -1;
  /** An empty text may be published, and short ones too. */
  allowEmpty = false;
  /** Which panel stands in the keyboard's place; empty: the keyboard itself. */
  pickerName = "";
  field: HTMLElement | null = null;
  /** Where the caret is, or was when the field had the focus last. */
  #saved?: Range;
  /** Added while another page covers the field, which can't have the focus then. */
  #added = "";

  /** Without a draft of the caller's the text goes with the editor. */
  constructor(readonly draft = new Draft()) {
    makeObservable(this, {
      minLength: observable,
      maxLength: observable,
      allowEmpty: observable,
      pickerName: observable,
      result: computed,
      length: computed,
      setLimits: action,
      setAllowEmpty: action,
      pick: action,
      closePanel: action,
    });
  }

  /** What the text shows and what is in it; like all that is observed, after the frame in which it was typed. */
  get result() {
    return RichTextUtils.build(this.draft.written.text.trim());
  }

  get length() {
    return this.result.lengthText.length;
  }

  setLimits(minLength: number, maxLength: number) {
    this.minLength = minLength;
    this.maxLength = maxLength;
  }

  setAllowEmpty(isAllowed: boolean) {
    this.allowEmpty = isAllowed;
  }

  /** Puts an emoji, a picture or a book where the caret is or was. */
  addText(markup: string) {
    this.pick(this.pickerName); // ends what an input method has begun, which would take the place of this
    if (this.field === document.activeElement) insertText(markup);
    else this.#added += markup;
  }

  /** Shows a panel in the keyboard's place, or with an empty name the keyboard. The caret stays where it is. */
  pick(name: string) {
    this.pickerName = name;
    if (!this.field) return;
    this.field.inputMode = name ? "none" : "";
    this.saveCaret(); // where it is since the last letter, browsers tell late
    this.field.blur(); // phones look at the mode when a field gets the focus
    this.field.focus({ preventScroll: true });
  }

  focus() {
    this.pick("");
  }

  /** Another field has the focus, and the phone's keyboard with it. */
  closePanel() {
    this.pickerName = "";
    if (this.field) this.field.inputMode = "";
  }

  saveCaret() {
    const selection = getSelection();
    const isHere = selection?.rangeCount && this.field?.contains(selection.anchorNode);
    if (isHere) this.#saved = selection.getRangeAt(0).cloneRange();
  }

  /** The field has the focus again, and with it what was added meanwhile. */
  restoreCaret() {
    if (this.#saved && this.field?.contains(this.#saved.startContainer)) {
      getSelection()?.removeAllRanges();
      getSelection()?.addRange(this.#saved);
    }
    const added = this.#added;
    this.#added = "";
    if (added) insertText(added);
  }
}
