import { action, makeObservable, observable, reaction, runInAction, when } from "mobx";
import { ChangeTabbarSelectedEvent, zqTabBar } from "#components/main_tabs/main_tabs.ts";
import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { NO_NETWORK } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { pathOf } from "#packages/kt_foundation/url.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { within } from "#packages/kt_foundation/within.ts";
import { syncReadProgressAndUnReadNum, syncSerialInfo } from "./services/book_news.ts";
import { serveHost } from "./services/book_shelf_native_operation.ts";
import { BookShelfSyncManager } from "./services/book_shelf_sync_manager.ts";
import { ZqMainDatabase } from "./services/db/zq_main_database.ts";
import { preloadBookShelfBook } from "./services/preload.ts";
import { attempt, readAllBook, shelf } from "./services/shelf.ts";
import { UserManager } from "./services/user_manager.ts";
import type { ShelfView } from "./shelf_view.ts";

/** So long the shelf waits for books that may still come before it shows those that are there, or none; in milliseconds. */
const PATIENCE = 4000;
/** What the reader has just been told stays readable. */
const PAUSE = 200;
/** A retry is seen for so long, however fast it fails. */
const SHORTEST_RETRY = 1000;

/** Keeps the shelf on the screen up to date: with the reader who is there, the database and the service. */
export class ShelfFollower {
  /** It is not yet sure which books there are. */
  isLoading = true;
  /** Nothing before the host has said it. */
  isLoggedIn?: boolean;
  /** The reader looks at the shelf, not at another tab or page. */
  isSeen = true;
  /** Follows whether they do. When they come back there may be books from elsewhere. */
  readonly sight = {
    onVisible: () => {
      this.isSeen = true;
    },
    onInvisible: () => {
      this.isSeen = false;
    },
    onRevisible: () => {
      shelf.tellTimes();
      if (this.isLoggedIn) void BookShelfSyncManager.catchUp();
    },
  };
  readonly #view: ShelfView;
  #openings = 0;
  #isWaiting = false;

  constructor(view: ShelfView) {
    this.#view = view;
    makeObservable(this, { isLoading: observable, isLoggedIn: observable, changeReader: action });
  }

  /** Follows until the given function is called. */
  start() {
    const ends = [
      hibridge.addListener("logout", () => this.changeReader(false)),
      hibridge.addListener("login", () => this.changeReader(true)),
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
      this.isSeen = false;
      if (this.#view.isManageMode) zqTabBar.show();
      for (const end of ends) end();
    };
  }

  /** Shows the shelf as the reader left it, and brings it up to date. Done when it is sure which books there are. */
  async open(shortest = 0) {
    const opening = ++this.#openings;
    runInAction(() => {
      this.isLoading = true;
    });
    const pause = wait(shortest);
    if (!shelf.isLoaded) await readAllBook();
    // To a new phone books come from three sides: one after the other they would push those before away from a finger.
    const isUpToDate = Promise.all([serveHost(), this.#update(), preloadBookShelfBook()]);
    // On a weak network most books of a new phone come after the shelf has opened.
    if (!shelf.isKnown) void when(() => shelf.isKnown).then(() => this.#view.open());
    const hasBooks = () => this.#view.books.length > 0;
    void isUpToDate.then(([, isSynced]) => {
      // Only proposals, or what the app has kept, may be there: the reader's own books are not gone.
      if (isSynced === false && opening === this.#openings && !shelf.isKnown && hasBooks()) this.#tellFailure();
    });
    try {
      if (!hasBooks() || !shelf.isKnown) await within(PATIENCE, isUpToDate);
      if (!shelf.isKnown) await Promise.race([isUpToDate, when(hasBooks)]);
      await this.#view.open();
      await pause;
    } finally {
      runInAction(() => {
        if (opening !== this.#openings) return;
        this.#view.isReady = true;
        this.isLoading = false;
      });
    }
    if (!shelf.isLoaded) void this.#awaitFile();
  }

  retry = () => this.open(SHORTEST_RETRY);

  /** Another window may have the file: when it gives it up, the books are there by themselves. */
  async #awaitFile() {
    if (this.#isWaiting) return;
    this.#isWaiting = true;
    await attempt("BookShelfManager fileIsFree", undefined, () => ZqMainDatabase.free());
    await this.open();
  }

  /** Nothing of the last reader's stays. */
  changeReader(isLoggedIn: boolean) {
    this.isLoggedIn = isLoggedIn;
    this.#view.leave();
    void this.open();
  }

  /** After a pull: reads and synchronises anew, and says how that went. */
  async refresh() {
    void readAllBook();
    if (this.isLoggedIn) void BookShelfSyncManager.syncBookShelf(); // also what has come elsewhere a moment ago
    const isSynced = await this.#update();
    if (isSynced === false) this.#tellFailure();
  }

  /** Without a network the reader knows why. */
  #tellFailure() {
    if (!DioManager.isOffline) this.#say("书架同步失败，请稍后重试");
  }

  /** Takes over all that the service knows. Gives whether phone and service agree. */
  async #update() {
    const isLoggedIn = UserManager.checkLogin(await shelf.askReader());
    runInAction(() => {
      this.isLoggedIn = isLoggedIn;
    });
    if (DioManager.isOffline) this.#say(NO_NETWORK);
    void syncReadProgressAndUnReadNum();
    void syncSerialInfo();
    return this.synchronise();
  }

  /** Says when phone and service agree, and gives whether they do. Guests only get the new chapters of their books. */
  async synchronise() {
    if (!this.isLoggedIn) {
      // At the first start the app is still handing over its own shelf.
      void serveHost().then(() => {
        if (shelf.books.size) void BookShelfSyncManager.catchUp();
      });
      return;
    }
    const isSynced = (await BookShelfSyncManager.catchUp())?.code === 0;
    // What has agreed a moment ago still does without a network, of which the reader has just been told.
    if (isSynced && !DioManager.isOffline) void wait(PAUSE).then(() => this.isLoggedIn && this.#say("同步书架成功"));
    return isSynced;
  }

  /** Whoever has gone elsewhere is not told of the shelf. */
  #say(text: string) {
    if (this.isSeen) Toast.show(text);
  }
}
