import { hibridge } from "#core/channels/channels.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { Ahead } from "./ahead.ts";

export interface LastBook {
  bookId: string;
  bookName: string;
  isEpub: boolean;
}

/** The book that was read last, if there is one. */
export const lastBook = new Ahead(async (): Promise<LastBook | undefined> => {
  try {
    const { data } = await hibridge.invoke("/book/lastTimeRead");
    const { bookId, bookName, isEpubBook } = data;
    if (bookId && bookName) return { bookId, bookName, isEpub: isEpubBook === "1" };
  } catch (error) {
    ZqLogger.debug(`the last book is unknown: ${error}`);
  }
});
