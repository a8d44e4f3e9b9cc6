import { action, computed, makeObservable, observable, observableRef, runInAction } from "mobx";
import { Debouncer } from "#core/debounce/debounce.ts";
import { Latest } from "#core/store/latest.ts";
import type { AssociationItem } from "./services/models.ts";
import { SearchHistoryStore } from "./services/search_history.ts";
import { suggest } from "./services/suggest.ts";

/** A reader who stops typing for so long waits for suggestions, in milliseconds. */
const PAUSE = 250;

/** What suits a word, as far as that is known. */
interface Suggestions {
  keyword: string;
  items: readonly AssociationItem[] | "loading" | "failed";
}

/** What the reader looks for, and which of its three views the page shows. */
export class SearchState {
  /** What stands in the field. */
  text = "";
  /** The same, as the page knows it: it follows the reader's typing at every pause. */
  keyword = "";
  /** Those for the last word stay until the next one's are there. */
  suggestions?: Suggestions;
  /** What the reader has searched for, while its results show. */
  searched?: string;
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
      suggestions: observableRef,
      searched: observable,
      view: computed,
      history: observableRef,
      type: action,
      input: action,
      search: action,
      clear: action,
      clearHistory: action,
      forget: action,
    });
  }

  get view() {
    if (this.searched !== undefined) return "results";
    return this.keyword && this.suggestions ? "suggestions" : "start";
  }

  /** The field has changed. Half a word of an input method is shown, but not looked for. */
  type(text: string, { isComposing = false } = {}) {
    this.text = text;
    if (!isComposing) this.#pause.run(() => this.input(text));
  }

  /** Shows what suits this text: suggestions, or for none the start. */
  input(keyword: string) {
    const isBack = this.searched !== undefined;
    this.searched = undefined;
    this.keyword = keyword;
    this.#suggesting.cancel();
    const { suggestions } = this;
    if (!keyword) this.suggestions = undefined;
    else if (keyword !== suggestions?.keyword || typeof suggestions.items === "string") {
      if (isBack || suggestions?.items === "failed") this.suggestions = { keyword, items: "loading" };
      void this.#suggest(keyword);
    }
  }

  async #suggest(keyword: string) {
    const show = (items: Suggestions["items"]) => runInAction(() => void (this.suggestions = { keyword, items }));
    try {
      await this.#suggesting.load((signal) => suggest(keyword, this.#onlyBook, signal), show);
    } catch (error) {
      show("failed");
      throw error;
    }
  }

  search(keyword: string) {
    this.#pause.cancel();
    this.text = keyword;
    this.keyword = keyword;
    this.searched = keyword;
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
    const { keyword, view } = this;
    this.suggestions = undefined;
    if (view !== "suggestions") return;
    this.suggestions = { keyword, items: "loading" };
    void this.#suggest(keyword);
  }

  /** The page has closed. */
  end() {
    this.#pause.cancel();
    this.#suggesting.cancel();
    this.#remembering.cancel();
  }
}
