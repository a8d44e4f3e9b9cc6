import { dioManager } from "#core/http/dio_manager.ts";
import { BookShelfManager } from "#pages/bookshelf/services/book_shelf_manager.ts";
import SearchScreen from "#pages/search/search.tsx";
import { firstPaint } from "./first_paint.ts";
import { fillShelf } from "./shelf.ts";
import { showPage } from "./show_page.tsx";

/** The search of a reader with so many books on the shelf, who has a name in common with each. */
export async function showSearch(books: number) {
  await fillShelf(books);
  await BookShelfManager.readAllBook();
  if (BookShelfManager.getShelfAllShowBook().length < books) throw new Error("The shelf is not full");
  await showPage(<SearchScreen />, "input");
}

export const showField = () => showPage(<input />, "input");

let shown: Promise<number>;

/** Waits for the service's answer on this path. */
export function awaitAnswer(path: string, selector: string) {
  const { client } = dioManager;
  const send = client.send.bind(client);
  shown = new Promise((done) => {
    client.send = async (request) => {
      const answer = await send(request);
      if (request.path?.endsWith(path)) {
        client.send = send;
        void firstPaint(() => {}, selector).then(done);
      }
      return answer;
    };
  });
}

/** The time from that answer until what the selector finds has been painted. */
export const answerTime = () => shown;
