import sqlite3InitModule from "@sqlite.org/sqlite-wasm";
import { serveDatabase } from "./serve.ts";
import { Session } from "./session.ts";

/** Waits until no other page has the file; this worker then has it until it ends. */
const reserve = (file: string) =>
  new Promise<void>((done, fail) => {
    const hold = () => {
      done();
      return new Promise(() => {});
    };
    navigator.locks.request(`sqlite ${file}`, hold).catch(fail);
  });

/** Comes while another page may still have the file. */
const engine = sqlite3InitModule();

async function open(file: string) {
  const sqlite3 = await engine;
  // Without `preserveOnInitFailure` a start that fails would delete the readers' files.
  const pool = await sqlite3.installOpfsSAHPoolVfs({ name: "shelf", preserveOnInitFailure: true });
  await pool.reserveMinimumCapacity(6); // a first start that was cut short leaves too few, for ever
  const db = new pool.OpfsSAHPoolDb(`/${file}`);
  // Other journal modes, and less than full synchronisation, can lose what was committed when the power fails.
  db.exec("pragma journal_mode = truncate; pragma synchronous = full");
  return new Session(db);
}

serveDatabase(self as unknown as Worker, { reserve, open }); // the types know no worker's own side
