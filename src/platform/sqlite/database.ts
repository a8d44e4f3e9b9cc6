import { PortLink } from "#wire/port_link.ts";
import { CHANNEL } from "./serve.ts";
import type { Cell, Found, Statement } from "./session.ts";

export type { Cell, Statement } from "./session.ts";
export type Row = Record<string, Cell>;

/** How long a statement may take, in milliseconds: a worker that is inside one can't say that it is busy. */
const PATIENCE = 60_000;

/**
 * Some browsers keep a page that the reader leaves, for going back, and with it a worker that has the file for which the next
 * page waits. A page that does come back begins anew.
 */
const workers = new Set<Worker>();
globalThis.addEventListener?.("pagehide", () => {
  for (const worker of workers) worker.terminate();
});
globalThis.addEventListener?.("pageshow", ({ persisted }) => persisted && location.reload());

/** A database on the phone. What is asked of it happens in that order, one after the other. */
export class Database {
  readonly #worker: Worker;
  readonly #link = new PortLink(PATIENCE);

  private constructor(worker: Worker) {
    this.#worker = worker;
    this.#link.connect(worker);
    worker.addEventListener("error", () => this.#link.giveUp()); // the worker's script has not loaded
    workers.add(worker);
  }

  /**
   * Waits as long as another window keeps the file to itself, and tells when that is over. A damaged file is replaced by
   * what can still be read of it, where `afterLoss` then runs.
   */
  static async open(file: string, { onFree, afterLoss }: { onFree: () => void; afterLoss: string }) {
    const database = new Database(new Worker(new URL("./worker.ts", import.meta.url), { type: "module" }));
    try {
      await database.#call("reserve", file);
      onFree();
      const damage = await database.#call("open", { file, afterLoss });
      if (damage) void Promise.reject(new Error(`${file} was damaged: ${damage}`)); // the host is to hear of it
    } catch (error) {
      database.#end();
      throw error;
    }
    return database;
  }

  async select(...statement: Statement): Promise<Row[]> {
    const { names, rows }: Found = await this.#call("select", statement);
    // Engines copy and read objects with many fields ten times faster when they begin as copies of one that has them all.
    const blank: Row = { ...Object.fromEntries(names.map((name) => [name, null])) };
    return JSON.parse(rows).map((cells: Cell[]) => {
      const row = { ...blank };
      for (let i = 0; i < names.length; i++) row[names[i]!] = cells[i]!;
      return row;
    });
  }

  /** Gives the number of rows changed, once the change is on the disk. */
  execute(...statement: Statement): Promise<number> {
    return this.#call("execute", statement);
  }

  /** Runs all statements in one transaction. Gives the number of rows that each has changed, once all are on the disk. */
  batch(statements: Statement[]): Promise<number[]> {
    return this.#call("batch", statements);
  }

  async close() {
    try {
      await this.#call("close");
    } finally {
      this.#end();
    }
  }

  #end() {
    this.#worker.terminate();
    workers.delete(this.#worker);
  }

  #call(method: string, data?: unknown) {
    return this.#link.call(CHANNEL, method, data);
  }
}
