import type { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { firstContent } from "#core/http/monitor/monitor_page.tsx";
import { lazyPage } from "#toolkit/lazy_page.tsx";

/** The shelf brings a database along: what the reader sees first does not wait for it. */
const load = async () => (await import("#pages/bookshelf/services/book_shelf_manager.ts")).BookShelfManager;

/** Pages that never tell of their content hold the shelf up no longer than this, in milliseconds. */
const PATIENCE = 3000;
/** The first content's pictures are still on their way. */
const PICTURES = 500;

const wait = (time: number) => new Promise((done) => setTimeout(done, time));

/** The shelf's page: the main screen's tab, and a page of its own. */
export const BookShelf = lazyPage(async () => (await import("#pages/bookshelf/bookshelf_screen.tsx")).BookShelf);

/** The shelf for books elsewhere. */
export const bookShelf: typeof Application.bookShelf = {
  addBookByBookId: async (...book) => (await load()).addBookByBookId(...book),
};

/** Starts the shelf after the first page, and lets it follow log-in and log-out. */
export async function startBookShelf() {
  hibridge.addListener("login", async () => (await load()).loginInit());
  hibridge.addListener("logout", async () => (await load()).logoutInit());
  await Promise.race([firstContent.then(() => wait(PICTURES)), wait(PATIENCE)]);
  BookShelf.preload();
  await (await load()).init();
}
