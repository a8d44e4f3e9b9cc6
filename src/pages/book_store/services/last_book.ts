/*
 * Asks the host app for the book read last and reshapes the reply into a `LastBook`. A reply
 * without an id or a name gives undefined, and so does a failed request, which is only logged, so
 * whoever takes the result needs no error handling.
 */
import { hibridge } from "#core/channels/channels.ts";
import { looseText, model, text } from "#core/model/decode.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { Ahead } from "./ahead.ts";

export interface LastBook {
  bookId: string;
  bookName: string;
  isEpub: boolean;
}

class LastTimeRead extends model({ bookId: looseText, bookName: text, isEpubBook: looseText }) {}

/** The book that was read last, if there is one. */
export const lastBook = new Ahead(async (): Promise<LastBook | undefined> => {
  try {
    const { bookId, bookName, isEpubBook } = await hibridge.ask("/book/lastTimeRead", LastTimeRead);
    // Only the text "1" makes an EPUB; any other value gives false.
    if (bookId && bookName) return { bookId, bookName, isEpub: isEpubBook === "1" };
  } catch (error) {
    ZqLogger.debug(`the last book is unknown: ${error}`);
  }
});
