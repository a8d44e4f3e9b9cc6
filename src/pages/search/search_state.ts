import { action, makeObservable, observable, observableRef, runInAction } from "mobx";
import { Debouncer } from "#core/debounce/debounce.ts";
import { Latest } from "#core/store/latest.ts";
import type { AssociationItem } from "./services/models.ts";
import { SearchHistoryStore } from "./services/search_history.ts";
import { suggest } from "./services/suggest.ts";

/** A reader who stops typing for so long waits for suggestions, in milliseconds. */
const PAUSE = 250;

const NONE = { keyword: "", items: [] };
/** There are none as they could not be loaded. */
export const FAILED = { keyword: "", items: [] };

/** What the reader looks for, and which of its three views the page shows. */
export class SearchState {
  /** What stands in the field. */
  text = "";
  /** The same, as the page knows it: it follows the reader's typing at every pause. */
  keyword = "";
  view: "start" | "suggestions" | "results" = "start";
  suggestions: { keyword: string; items: readonly AssociationItem[] } = NONE;
  /** What the results are for. */
  resultKeyword = "";
  history: readonly string[] = [];
  readonly #onlyBook: boolean;
  readonly #pause = new Debouncer(PAUSE);
  readonly #suggesting = new Latest();
  readonly #remembering = new Latest();

  constructor(onlyBook: boolean) {
    this.#onlyBook = onlyBook;
    makeObservable(this, {
      text: observable,
      keyword: observable,
      view: observable,
      suggestions: observableRef,
      resultKeyword: observable,
      history: observableRef,
      type: action,
      input: action,
      search: action,
      clear: action,
      clearHistory: action,
      forget: action,
    });
  }

  /** The field has changed. Half a word of an input method is shown, but not looked for. */
  type(text: string, { isComposing = false } = {}) {
    this.text = text;
    if (!isComposing) this.#pause.run(() => this.input(text));
  }

  /** Shows what suits this text: suggestions, or for none the start. */
  input(keyword: string) {
    this.keyword = keyword;
    if (!keyword || keyword === this.suggestions.keyword) {
      this.#suggesting.cancel();
      this.view = keyword ? "suggestions" : "start";
      return;
    }
    if (this.view === "results" || this.suggestions === FAILED) this.suggestions = NONE; // others suit another word
    if (this.view === "results") this.view = "suggestions";
    void this.#suggest(keyword);
  }

  async #suggest(keyword: string) {
    try {
      await this.#suggesting.load(
        (signal) => suggest(keyword, this.#onlyBook, signal),
        (items) => {
          this.suggestions = { keyword, items };
          if (this.view !== "results") this.view = "suggestions"; // a search may have come before the answer
        },
      );
    } catch (error) {
      runInAction(() => {
        if (this.suggestions === NONE) this.suggestions = FAILED;
      });
      throw error;
    }
  }

  search(keyword: string) {
    this.#pause.cancel();
    this.text = keyword;
    this.keyword = keyword;
    this.resultKeyword = keyword;
    this.view = "results";
    this.remember(keyword);
  }

  clear() {
    this.#pause.cancel();
    this.text = "";
    this.input("");
  }

  readHistory() {
    this.#showHistory(SearchHistoryStore.getItems);
  }

  remember(keyword: string) {
    this.#showHistory(() => SearchHistoryStore.saveItem(keyword));
  }

  clearHistory() {
    this.history = [];
    this.#showHistory(SearchHistoryStore.clear);
  }

  #showHistory(step: () => Promise<string[]>) {
    void this.#remembering.load(step, (words) => {
      this.history = words;
    });
  }

  /** Another reader has come, with another shelf. */
  forget() {
    this.suggestions = NONE;
    if (this.view === "suggestions") this.input(this.keyword);
  }

  /** The page has closed. */
  end() {
    this.#pause.cancel();
    this.#suggesting.cancel();
    this.#remembering.cancel();
  }
}
