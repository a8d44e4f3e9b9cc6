import sqlite3InitModule from "@sqlite.org/sqlite-wasm";
import { serveDatabase } from "./serve.ts";
import { Session } from "./session.ts";

/**
 * Puts a database in memory in the place of the worker and its file, on the same engine. Gives the connection, on which
 * tests prepare and look; it stays open when the module closes the file, as a file would stay. Until `isFree`, another
 * window has the file.
 */
export async function connectTestDatabase(isFree = Promise.resolve()) {
  const sqlite3 = await sqlite3InitModule();
  const db = new sqlite3.oo1.DB(":memory:");
  const session = Object.assign(new Session(db), { close: () => {} });
  globalThis.Worker = class {
    constructor() {
      const { port1, port2 } = new MessageChannel();
      serveDatabase(port2, { reserve: () => isFree, open: async () => ({ session }) });
      Object.assign(port1, { terminate: () => port1.close() });
      // biome-ignore lint/correctness/noConstructorReturn: a port does what a worker does
      return port1 as unknown as Worker;
    }
  } as unknown as typeof Worker;
  return db;
}
