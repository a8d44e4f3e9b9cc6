import type { Database as Connection, PreparedStatement } from "@sqlite.org/sqlite-wasm";

export type Cell = string | number | null;
/** One SQL text with the values of its "?". */
export type Statement = [sql: string, ...values: Cell[]];

/** What a query has found: the columns' names, and all rows as one JSON text, which crosses to the page fastest. */
export interface Found {
  names: string[];
  rows: string;
}

/** One connection to a database. In the app it lives in the worker, in tests beside them. */
export class Session {
  readonly #db: Connection;

  constructor(db: Connection) {
    this.#db = db;
  }

  select([sql, ...values]: Statement): Found {
    const query = this.#db.prepare(sql);
    const names = query.getColumnNames([]);
    query.finalize();
    const columns = names.map((name) => `"${name}"`).join();
    const all = `select json_group_array(json_array(${columns})) from (${sql})`;
    return { names, rows: String(this.#db.selectValue(all, values.length ? values : undefined)) };
  }

  /** Gives the number of rows that the statement has changed. */
  execute(statement: Statement) {
    return this.batch([statement])[0]!;
  }

  /** Runs all statements in one transaction: either all take effect, or none. */
  batch(statements: Statement[]) {
    const prepared = new Map<string, PreparedStatement>();
    const run = ([sql, ...values]: Statement) => {
      const statement = prepared.get(sql) ?? this.#db.prepare(sql);
      prepared.set(sql, statement);
      if (values.length) statement.bind(values);
      statement.stepReset();
      return this.#db.changes();
    };
    try {
      return this.#db.transaction("IMMEDIATE", () => statements.map(run));
    } finally {
      for (const statement of prepared.values()) statement.finalize();
    }
  }

  close() {
    this.#db.close();
  }
}
