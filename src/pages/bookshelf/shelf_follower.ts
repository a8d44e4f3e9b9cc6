import { action, makeObservable, observable, reaction, runInAction } from "mobx";
import { ChangeTabbarSelectedEvent, zqTabBar } from "#components/main_tabs/main_tabs.ts";
import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { NO_NETWORK } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { pathOf } from "#packages/kt_foundation/url.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { BookShelfManager } from "./services/book_shelf_manager.ts";
import { BookShelfSyncManager } from "./services/book_shelf_sync_manager.ts";
import { UserManager } from "./services/user_manager.ts";
import type { ShelfView } from "./shelf_view.ts";

/** An empty shelf says so no later than this, though the service may still know of books; in milliseconds. */
const PATIENCE = 3000;
/** What the reader has just been told stays readable. */
const PAUSE = 200;

/** Keeps the shelf on the screen up to date: with the reader who is there, the database and the service. */
export class ShelfFollower {
  /** It is not yet sure which books there are. */
  isLoading = true;
  /** Nothing before the host has said it. */
  isLoggedIn?: boolean;
  readonly #view: ShelfView;
  #hasSynced = false;
  #openings = 0;
  /** It is sure which books there are, or that nobody knows. */
  #settled?: Promise<void>;
  #isOver = false;

  constructor(view: ShelfView) {
    this.#view = view;
    makeObservable(this, { isLoading: observable, isLoggedIn: observable, changeReader: action });
  }

  /** Follows until the given function is called. */
  start() {
    this.#isOver = false;
    const ends = [
      hibridge.addListener("logout", () => this.changeReader(false)),
      hibridge.addListener("login", () => this.changeReader(true)),
      Application.eventBus.on(String, (event) => this.#hear(event)),
      // Whoever is led to another tab needs the bar there.
      Application.eventBus.on(ChangeTabbarSelectedEvent, ({ url }) => {
        if (pathOf(url) !== "/bookshelf") this.#view.endManaging();
      }),
      reaction(
        () => this.#view.isManageMode,
        (isManageMode) => (isManageMode ? zqTabBar.hide() : zqTabBar.show()),
      ),
    ];
    return () => {
      this.#isOver = true;
      if (this.#view.isManageMode) zqTabBar.show();
      for (const end of ends) end();
    };
  }

  /** Shows the shelf as the reader left it, and then brings it up to date. Done when the books are there. */
  async open() {
    const opening = ++this.#openings;
    runInAction(() => {
      this.isLoading = true;
    });
    if (!BookShelfManager.isLoaded) await BookShelfManager.readAllBook();
    await this.#view.open();
    this.#settled = this.#settle(opening);
  }

  /** For a reader who asks: opens again as soon as the service may be asked. Done when it is sure what there is. */
  async retry() {
    await BookShelfSyncManager.pause();
    await this.open();
    await this.#settled;
  }

  /** The service may know of books that this phone has not seen. */
  async #settle(opening: number) {
    const isSynced = this.refresh(true);
    try {
      if (!this.#view.books.length) await Promise.race([isSynced, wait(PATIENCE)]);
    } finally {
      runInAction(() => {
        if (opening === this.#openings) this.isLoading = false;
      });
    }
  }

  /** Nothing of the last reader's stays. */
  changeReader(isLoggedIn: boolean) {
    this.isLoggedIn = isLoggedIn;
    this.#view.leave();
    void this.open();
  }

  /** Synchronises, and says so when it has gone well. `isRead`: what is shown has just been read. */
  async refresh(isRead = false) {
    this.#hasSynced = false;
    if (!(await this.#update(isRead))) return;
    await wait(PAUSE);
    if (this.isLoggedIn && !this.#isOver) Toast.show("同步书架成功");
  }

  /** Gives whether a synchronisation has succeeded. */
  async #update(isRead = false) {
    const isLoggedIn = UserManager.checkLogin(await ZqData.ktguid);
    runInAction(() => {
      this.isLoggedIn = isLoggedIn;
    });
    if (DioManager.isOffline) Toast.show(NO_NETWORK);
    if (!isRead) void BookShelfManager.readAllBook();
    if (this.#hasSynced) return false;
    this.#hasSynced = true;
    void BookShelfSyncManager.syncReadProgressAndUnReadNum();
    void BookShelfManager.syncSerialInfo();
    return isLoggedIn && this.#synchronise();
  }

  /** One that comes too soon has the outcome of the one before. */
  async #synchronise() {
    await BookShelfSyncManager.syncBookShelf();
    return (await BookShelfSyncManager.outcome)?.code === 0;
  }

  #hear(event: string) {
    if (event === "bookshelf_refresh_sync") this.#hasSynced = false;
    else if (event !== "bookshelf_refresh") return;
    void this.#update();
  }
}
