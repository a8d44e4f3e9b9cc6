import { makeObservable, observableRef, runInAction } from "mobx";
import type { ScrollerController } from "#components/scroller/controller.ts";
import { newRows } from "#components/scroller/list_page.ts";
import type { Background, Theme } from "./decorations.ts";
import type { Skin } from "./skins.ts";

/** What a tab lets its reader leaf through over the whole screen; the preview follows when the tab loads anew. */
export class Previewer {
  items: readonly (Theme | Background)[] = [];

  constructor(
    readonly kind: Skin,
    readonly tab: ScrollerController,
  ) {
    makeObservable(this, { items: observableRef });
  }

  /** Has the tab load anew, also while the preview covers it. */
  refresh() {
    void this.tab.requestRefresh({ needMove: false });
  }

  /** What stands in two parts of the tab is one page. */
  learn(items: Previewer["items"]) {
    runInAction(() => {
      this.items = newRows([], items, ({ id }) => id);
    });
  }
}
