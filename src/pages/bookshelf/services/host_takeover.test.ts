import { expect, test, vi } from "vitest";
import { dioManager } from "#core/http/dio_manager.ts";
import { connectTestDatabase } from "#platform/sqlite/test_database.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { BookShelfSyncManager } from "./book_shelf_sync_manager.ts";
import { Status } from "./models/book_item.ts";

await connectTestDatabase();
const host = connectTestHost();

test("the first synchronisation tells the service what the reader has deleted in the host's own shelf", async () => {
  const bookList = [null, { bookId: "1", userId: "7", status: Status.deleted, opTime: 5 }];
  host.handle("zq_data", () => "7");
  host.handle("com.kostra.hibridge", (_method, { url }) => ({
    code: 0,
    data: url.startsWith("/bookshelf/sync") ? { isLast: 1, bookList } : undefined,
  }));
  const shelfInfo = { bookInfo: [], delBookId: [] };
  const send = vi
    .spyOn(dioManager.client, "send")
    .mockResolvedValue({ data: { code: 0, data: { preloadStatus: 1, newBookList: [], shelfInfo } } } as never);
  await BookShelfSyncManager.syncBookShelf();
  const sent: any = send.mock.calls.find(([{ path }]) => path.endsWith("bookshelf/sync"))![0];
  expect(sent.body.syncInfo.delBooks).toMatchObject([{ bookId: "1", opTime: 5 }]);
});
