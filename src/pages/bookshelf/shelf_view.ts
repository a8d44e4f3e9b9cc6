import { action, computed, makeObservable, observable } from "mobx";
import { Toast } from "#core/modal/toast.tsx";
import { BookShelfManager } from "./services/book_shelf_manager.ts";
import { SettingKey, SettingManager } from "./services/setting_manager.ts";
import { SortType } from "./services/shelf_order.ts";

const ALL = 0;
/** A shelf with more books than this shows its filters, until the reader decides. */
const FEW = 12;

/** What the shelf's screen shows, and what its reader has chosen there. Choices outlast the module. */
export class ShelfView {
  /** Whose choices these are is settled. Until then no book is shown. */
  isReady = false;
  isWallMode = false;
  sortType: number = SortType.update;
  filterType = ALL;
  isShowFloatBar = false;
  /** Books are being ticked, to take them off the shelf together. */
  isManageMode = false;
  readonly ticked = observable.set<string>();

  constructor() {
    makeObservable(this, {
      isReady: observable,
      isWallMode: observable,
      sortType: observable,
      filterType: observable,
      isShowFloatBar: observable,
      isManageMode: observable,
      books: computed,
      isSelectAll: computed,
      toggleLayout: action,
      toggleSort: action,
      toggleFilter: action,
      toggleFloatBar: action,
      show: action,
      leave: action,
      manage: action,
      endManaging: action,
      tick: action,
      tickAll: action,
    });
  }

  /** The books on the screen, in their order. */
  get books() {
    return BookShelfManager.filterBookItem(this.filterType, this.sortType);
  }

  get isSelectAll() {
    const { books, ticked } = this;
    return books.length > 0 && ticked.size >= books.length && books.every(({ bookId }) => ticked.has(bookId!));
  }

  /** Reads what the reader has chosen, once the books are there; all of it shows together. */
  async readSettings() {
    const layout = await SettingManager.getSettingSet(SettingKey.showType, "0");
    const sortType = await SettingManager.getSettingSet(SettingKey.sortType, "0");
    const filters = await SettingManager.getSettingSet(SettingKey.showFilter, undefined);
    this.show(layout !== "1", Number(sortType), filters);
  }

  show(isWallMode: boolean, sortType: number, filters: string | undefined) {
    this.isWallMode = isWallMode;
    this.sortType = sortType || SortType.update;
    const hasMany = filters !== "0" && filters !== "1" && this.books.length > FEW;
    if (hasMany) void SettingManager.setSetting(SettingKey.showFilter, "1");
    this.isShowFloatBar = filters === "1" || hasMany;
    this.isReady = true;
  }

  /** Another reader comes: what the last one has ticked must not be done to their books. */
  leave() {
    this.isReady = false;
    this.endManaging();
  }

  toggleLayout() {
    this.isWallMode = !this.isWallMode;
    void SettingManager.setSetting(SettingKey.showType, this.isWallMode ? "0" : "1");
  }

  toggleSort() {
    const isByReading = this.sortType === SortType.reading;
    this.sortType = isByReading ? SortType.update : SortType.reading;
    Toast.show(isByReading ? "已按作品更新时间排序" : "已按阅读时间排序");
    void SettingManager.setSetting(SettingKey.sortType, String(this.sortType));
  }

  /** Narrows the shelf to these books or, when it is, shows all again. */
  toggleFilter(type: number) {
    this.filterType = this.filterType === type ? ALL : type;
  }

  toggleFloatBar() {
    this.isShowFloatBar = !this.isShowFloatBar;
    this.filterType = ALL;
    void SettingManager.setSetting(SettingKey.showFilter, this.isShowFloatBar ? "1" : "0");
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
