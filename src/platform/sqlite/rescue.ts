import type { Database, Sqlite3Static, SqlValue } from "@sqlite.org/sqlite-wasm";

/** SQLite's codes for a file that is damaged, and for one that is no database. */
const DAMAGES = [11, 26];

/** Makes a connection ready for use. Gives what is wrong with its file; nothing when that is sound. */
export function prepare(db: Database) {
  try {
    // Other journal modes, and less than full synchronisation, can lose what was committed when the power fails.
    db.exec("pragma journal_mode = truncate; pragma synchronous = full");
    const found = String(db.selectValue("pragma quick_check(1)"));
    return found === "ok" ? undefined : found;
  } catch (error) {
    const { resultCode = 0 } = error as { resultCode?: number };
    if (DAMAGES.includes(resultCode & 0xff)) return String(error);
    throw error;
  }
}

/** The rows that can be read from either end of a table. */
function readRows(db: Database, table: string) {
  const rows = new Map<SqlValue, SqlValue[]>();
  for (const order of ["asc", "desc"])
    try {
      const sql = `select rowid, * from "${table}" order by rowid ${order}`;
      db.exec({ sql, callback: ([rowid, ...row]) => void rows.set(rowid!, row) });
    } catch (error) {
      console.warn(`velt: of the damaged "${table}" ${rows.size} rows can be read so far: ${error}`);
    }
  return rows.values();
}

/**
 * Makes a sound file of what can still be read of a damaged one. Then `afterLoss` runs there, so that whoever goes by the
 * file learns anew what is missing.
 */
export function rescue({ oo1, capi }: Sqlite3Static, damaged: Database, afterLoss: string) {
  const db = new oo1.DB(":memory:");
  db.exec("pragma user_version = 1; pragma user_version = 0"); // writes the header, so that a file without tables is a database, too
  try {
    db.transaction(() => {
      const tables = damaged.selectArrays("select name, sql from sqlite_schema where type = 'table'") as string[][];
      for (const [name, sql] of tables as [string, string][]) {
        db.exec(sql);
        for (const row of readRows(damaged, name))
          db.exec({ sql: `insert or ignore into "${name}" values (${row.map(() => "?")})`, bind: row });
      }
      db.exec(`pragma user_version = ${damaged.selectValue("pragma user_version")}; ${afterLoss}`);
    });
  } catch (error) {
    console.warn(`velt: nothing of the damaged database can be read: ${error}`);
  }
  const bytes = capi.sqlite3_js_db_export(db);
  db.close();
  return bytes;
}
