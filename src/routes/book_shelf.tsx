import type { PagePopup } from "#components/popups/popups.ts";
import type { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { NO_NETWORK } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { booksOnShelf } from "#core/store/known_books.ts";
import { hasLeft, presentReader } from "#core/user/reader.ts";
import { lazyPage } from "#toolkit/lazy_page.tsx";
import { firstPageShown } from "./first_page.ts";

/** The shelf brings a database along: what the reader sees first does not wait for it. */
const load = async () => (await import("#pages/bookshelf/services/book_shelf_manager.ts")).BookShelfManager;

/** The shelf's page: the main screen's tab, and a page of its own. */
export const BookShelf = () => <Shelf popups={popups} />;
const Shelf = lazyPage(async () => (await import("#pages/bookshelf/bookshelf_screen.tsx")).BookShelf);
const couponCard: PagePopup = async (context, isSeen) =>
  (await import("#pages/membership/reminders/reminders.tsx")).requestFallMemberCoupon(context, "bookshelf", { isSeen });
const popups = [couponCard];

/** The shelf for books elsewhere. */
export const bookShelf: typeof Application.bookShelf = {
  async addBookByBookId(bookId, intelliRecomInfoStr, fromAdChannel) {
    const answer = await (await load()).addBookByBookId(bookId, intelliRecomInfoStr, fromAdChannel);
    if (answer.code < 0 && fromAdChannel !== 1)
      Toast.show(DioManager.isOffline ? NO_NETWORK : "加入书架失败，请稍后重试");
    return answer;
  },
  async read() {
    if (booksOnShelf.isWhole) return;
    const reader = presentReader();
    const shelf = await load();
    await shelf.readAllBook();
    if (!shelf.isKnown) await shelf.learnBooks();
    if (!hasLeft(reader)) booksOnShelf.complete();
  },
};

/** Starts the shelf after the first page, and lets it follow log-in and log-out. */
export async function startBookShelf() {
  hibridge.addListener("login", async () => (await load()).loginInit());
  hibridge.addListener("logout", async () => (await load()).logoutInit());
  hibridge.registerLate("bookshelf", async () => (await load()).serveHost());
  await firstPageShown();
  Shelf.preload();
  await (await load()).init();
}
