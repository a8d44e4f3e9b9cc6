import { hibridge } from "#core/channels/channels.ts";

/** As many ids as one call tells the host. */
const BATCH = 99;

function tell(path: "/bookshelf/addBatch" | "/bookshelf/removeBatch", bookIds: string[]) {
  for (let i = 0; i < bookIds.length; i += BATCH)
    void hibridge.invoke(path, { bookIds: bookIds.slice(i, i + BATCH).join() });
}

/** The host's own list of what is on the shelf, by which its pages go. Nothing waits for the host. */
export const HostShelf = {
  syncNativeShelfBookIdBatch: (bookIds: string[]) => tell("/bookshelf/addBatch", bookIds),
  removeNativeShelfBookIdBatch: (bookIds: string[]) => tell("/bookshelf/removeBatch", bookIds),
  clearNativeShelfBookId: () => void hibridge.invoke("/bookshelf/clear"),
};
