import type { ReactNode } from "react";
import type { Draft } from "#core/draft/draft.ts";

/** What is to happen with a comment background once the comment is sent: 1 puts it to use, 0 takes it out of use. */
export interface SelectedDecorate {
  id?: string;
  operationType: 0 | 1;
}

interface InputSheetFields {
  title: string;
  placeholder: string;
  minLength: number;
  maxLength: number;
  /** Takes no line breaks. */
  isOneLine?: boolean;
  /** Room between the status bar and the sheet, in running pixels. */
  topOffset: number;
  /** A hint beside the counter. */
  tip?: string;
  /** What is answered, shown above the toolbar. */
  quote?: string;
  /** More to send along, such as pictures; shown above the toolbar. */
  materialBuilder?: (controller: InputSheetController) => ReactNode;
  /** Offers emoji and emoticons. */
  enableEmoji?: boolean;
  /** Offers backgrounds for comments. */
  enableDecorate?: boolean;
  /** Offers to publish anonymously. It is chosen or not until the reader says so in the draft. */
  isAnonymous?: boolean;
  /** Keeps what is written until it is published: `draftOf("review 10086")`. Without one readers are asked before they lose it. */
  draft?: Draft;
  /**
   * Publishes. The sheet waits for it, then closes itself with what this gives. It stays, with its text, when this
   * fails or gives `false`.
   */
  onSubmit: (text: string, options: { decorate?: SelectedDecorate }) => unknown;
}

/** What one input sheet asks for and does. */
export class InputSheetController {
  readonly fields: InputSheetFields;
  /** Set while a sheet is open. */
  onToggleEmpty?: (isAllowed: boolean) => void;
  /** Ends when the text has been sent, or could not be, which the reader has been told. The sheet may have closed by then. */
  publishing?: Promise<unknown>;

  constructor(fields: InputSheetFields) {
    this.fields = fields;
  }

  /** Lets a text be empty, for example beside pictures. */
  toggleEmptyContent(isAllowed: boolean) {
    this.onToggleEmpty?.(isAllowed);
  }
}
