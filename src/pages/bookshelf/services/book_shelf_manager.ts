import { hibridge } from "#core/channels/channels.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";

/** The reader's shelf. So far the app keeps it alone. */
export const BookShelfManager = {
  async addBookByBookId(bookId?: string) {
    if (!bookId) return new HiBridgeResult({ code: -1, msg: "操作失败" });
    return hibridge.invoke("/bookshelf/addBatch", { bookIds: bookId }).catch((result: HiBridgeResult) => result);
  },
};
