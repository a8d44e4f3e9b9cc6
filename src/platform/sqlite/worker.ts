import sqlite3InitModule, { type SAHPoolUtil } from "@sqlite.org/sqlite-wasm";
import { prepare, rescue } from "./rescue.ts";
import { type FileToOpen, serveDatabase } from "./serve.ts";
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

/** A damaged file is set aside, and the next in number takes its place. The first has none, a journal is none. */
const placeOf = (name: string, file: string) =>
  name.startsWith(`/${file}`) ? Number(name.slice(file.length + 2)) : NaN;

/** The names under which a file is kept, the newest first. */
const namesOf = (file: string, pool: SAHPoolUtil) =>
  pool
    .getFileNames()
    .filter((name) => !Number.isNaN(placeOf(name, file)))
    .sort((a, b) => placeOf(b, file) - placeOf(a, file));

async function open({ file, afterLoss }: FileToOpen) {
  const sqlite3 = await engine;
  // Without `preserveOnInitFailure` a start that fails would delete the readers' files.
  const pool = await sqlite3.installOpfsSAHPoolVfs({ name: "shelf", preserveOnInitFailure: true });
  await pool.reserveMinimumCapacity(6); // a first start that was cut short leaves too few places for files, for ever
  const [name = `/${file}`, ...older] = namesOf(file, pool);
  let db = new pool.OpfsSAHPoolDb(name);
  const damage = prepare(db);
  if (damage) {
    const next = `/${file}.${placeOf(name, file) + 1}`;
    pool.importDb(next, rescue(sqlite3, db, afterLoss)); // the file has its name only once it is whole
    db.close();
    for (const name of older) pool.unlink(name);
    db = new pool.OpfsSAHPoolDb(next);
    prepare(db);
  }
  return { session: new Session(db), damage };
}

serveDatabase(self as unknown as Worker, { reserve, open }); // the types don't know `self` inside a worker
