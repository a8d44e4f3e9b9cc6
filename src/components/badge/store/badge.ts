/*
 * Keeps one shared map from a place's name to whether its dot shows. Setters change it inside
 * actions, so views redraw once per change, and the whole map is emptied through
 * `forgetWithReader`.
 */
import { action, makeObservable, observable } from "mobx";
import { forgetWithReader } from "#core/user/reader.ts";

/** Which places of the module show a red dot. Views that ask `showBadge` follow it. */
class ObservableBadge {
  readonly positions = observable.map<string, boolean>();

  constructor() {
    makeObservable(this, { setBadges: action, clearBadge: action, clearBadges: action, clearAllBadges: action });
  }

  showBadge(position: string) {
    // An unknown place reads as false, yet the view still follows it and redraws when it is set
    // later.
    return this.positions.get(position) ?? false;
  }

  setBadges(positions: Readonly<Record<string, boolean>>) {
    // Merging leaves the places that are not named as they were.
    this.positions.merge(positions);
  }

  clearBadge(position: string) {
    this.positions.delete(position);
  }

  clearBadges(positions: readonly string[]) {
    for (const position of positions) this.positions.delete(position);
  }

  clearAllBadges() {
    this.positions.clear();
  }
}

export const badgeStore = new ObservableBadge();
forgetWithReader(() => badgeStore.clearAllBadges());
