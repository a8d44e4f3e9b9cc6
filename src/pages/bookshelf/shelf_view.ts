import { action, computed, makeObservable, observable } from "mobx";
import { Toast } from "#core/modal/toast.tsx";
import { SettingKey, SettingManager } from "./services/setting_manager.ts";
import { shelf } from "./services/shelf.ts";
import { filters, SortType } from "./services/shelf_order.ts";
import { getShelfAllShowBook } from "./services/shown_books.ts";

const ALL = 0;
/** A shelf with more books than this shows its filters, until the reader decides. */
const FEW = 12;

/** What the shelf's screen shows, and what its reader does there. */
export class ShelfView {
  /** The reader's settings and books are known. Until then no book is shown. */
  isReady = false;
  filterType = ALL;
  /** Books are being ticked, to take them off the shelf together. */
  isManageMode = false;
  readonly ticked = observable.set<string>();

  constructor() {
    makeObservable(this, {
      isReady: observable,
      filterType: observable,
      isManageMode: observable,
      books: computed,
      isSelectAll: computed,
      toggleFilter: action,
      toggleFloatBar: action,
      manage: action,
      endManaging: action,
      leave: action,
      tick: action,
      tickAll: action,
    });
  }

  get isWallMode() {
    return SettingManager.getSettingSetSync(SettingKey.showType) !== "1";
  }

  get isByReading() {
    return SettingManager.getSettingSetSync(SettingKey.sortType) === String(SortType.reading);
  }

  get isShowFloatBar() {
    return SettingManager.getSettingSetSync(SettingKey.showFilter) === "1";
  }

  /** The books on the screen, in their order. */
  get books() {
    return getShelfAllShowBook(filters[this.filterType]);
  }

  /** There are books, but none that the filter lets through. */
  get isFilteredOut() {
    return !this.books.length && getShelfAllShowBook().length > 0;
  }

  /** The ticked books but those that were taken off the shelf elsewhere meanwhile. */
  get unwanted() {
    return [...this.ticked].filter((bookId) => shelf.books.get(bookId)?.isDeleted === false);
  }

  get isSelectAll() {
    const { books, ticked } = this;
    return books.length > 0 && ticked.size >= books.length && books.every(({ bookId }) => ticked.has(bookId!));
  }

  /** Reads how the reader has set the shelf, once the stored books are there. */
  async open() {
    const filters = await SettingManager.getSettingSet(SettingKey.showFilter, undefined);
    if (filters === undefined && this.books.length > FEW) void SettingManager.setSetting(SettingKey.showFilter, "1");
  }

  toggleLayout() {
    void SettingManager.setSetting(SettingKey.showType, this.isWallMode ? "1" : "0");
  }

  toggleSort() {
    Toast.show(this.isByReading ? "已按作品更新时间排序" : "已按阅读时间排序");
    const sortType = this.isByReading ? SortType.update : SortType.reading;
    void SettingManager.setSetting(SettingKey.sortType, String(sortType));
  }

  /** Narrows the shelf to these books or, when it is, shows all again. */
  toggleFilter(type: number) {
    this.filterType = this.filterType === type ? ALL : type;
  }

  toggleFloatBar() {
    this.filterType = ALL;
    void SettingManager.setSetting(SettingKey.showFilter, this.isShowFloatBar ? "0" : "1");
  }

  /** Another reader comes: what the last one has ticked must not be done to their books. */
  leave() {
    this.isReady = false;
    this.filterType = ALL;
    this.endManaging();
  }

  manage() {
    this.isManageMode = true;
  }

  endManaging() {
    this.isManageMode = false;
    this.ticked.clear();
  }

  tick(bookId: string) {
    if (!this.ticked.delete(bookId)) this.ticked.add(bookId);
  }

  /** Ticks all that is shown, or nothing. */
  tickAll() {
    this.ticked.replace(this.isSelectAll ? [] : this.books.map(({ bookId }) => bookId!));
  }
}
