import { type IDBPDatabase, openDB } from "idb";
import { until } from "./until.ts";

type Key = string | number;

const STORE = "entries";
/** How long the database may take to open or to read a box, in milliseconds: pages wait for what they remember. */
const PATIENCE = 1500;
let opened: Promise<IDBPDatabase> | undefined;

function database() {
  const forget = () => {
    opened = undefined; // the next use opens it again
  };
  opened ??= openDB("boxes", 1, {
    upgrade: (db) => void db.createObjectStore(STORE),
    // Another window deletes the database or brings a newer one, and waits for us.
    blocking(_current, _wanted, { target }) {
      forget();
      (target as IDBDatabase).close();
    },
    terminated: forget,
  }).catch((error) => {
    forget();
    throw error;
  });
  return opened;
}

const inTime = <T>(answer: Promise<T>) => until(AbortSignal.timeout(PATIENCE), answer);

/**
 * A named map that outlives the module. It is read whole when it is opened; from then on `get` answers at once, and a
 * write is done when it is stored. Values keep their kinds: dates, lists, maps. Give it plain values, no observables.
 */
export class Box {
  readonly name: string;
  /** What is in the database, to go back to when a write fails. */
  readonly #stored: Map<Key, unknown>;
  readonly #entries: Map<Key, unknown>;

  constructor(name: string, entries: [Key, unknown][]) {
    this.name = name;
    this.#stored = new Map(entries);
    this.#entries = new Map(entries);
  }

  /** All keys, numbers first, in their order. */
  get keys() {
    return [...this.#entries.keys()].sort((a, b) => indexedDB.cmp(a, b));
  }

  get(key: Key, defaultValue?: any): any {
    return this.#entries.has(key) ? this.#entries.get(key) : defaultValue;
  }

  put(key: Key, value: unknown) {
    return this.#change([key], value);
  }

  /** Puts a value under the number that follows the highest one, or under the next that no other window has taken. */
  async add(value: unknown, lowest = 0): Promise<void> {
    const last = this.keys.findLast((key) => typeof key === "number") ?? -1;
    const number = Math.max(Number(last) + 1, lowest);
    try {
      await this.#change([number], value, "add");
    } catch (error) {
      if ((error as DOMException).name !== "ConstraintError") throw error;
      await this.add(value, number + 1);
    }
  }

  /** Puts what is made of the value in the database, which another window may have changed. */
  async update(key: Key, change: (stored: any) => unknown) {
    const place = [this.name, key];
    const { store, done } = (await inTime(database())).transaction(STORE, "readwrite", { durability: "strict" });
    const value = change(await store.get(place));
    await Promise.all([store.put(value, place), done]);
    set(this.#stored, key, value);
    set(this.#entries, key, value);
  }

  delete(...keys: Key[]) {
    return this.#change(keys);
  }

  /** Without a value, the keys are deleted. */
  async #change(keys: Key[], value?: unknown, way: "put" | "add" = "put") {
    for (const key of keys) set(this.#entries, key, value);
    try {
      const { store, done } = (await inTime(database())).transaction(STORE, "readwrite", { durability: "strict" });
      const change = (key: Key) =>
        value === undefined ? store.delete([this.name, key]) : store[way](value, [this.name, key]);
      await Promise.all([...keys.map(change), done]);
      for (const key of keys) set(this.#stored, key, value);
    } catch (error) {
      // Take back what was not stored, unless a newer write came.
      for (const key of keys) if (this.#entries.get(key) === value) set(this.#entries, key, this.#stored.get(key));
      throw error;
    }
  }
}

function set(entries: Map<Key, unknown>, key: Key, value: unknown) {
  if (value === undefined) entries.delete(key);
  else entries.set(key, value);
}

async function read(name: string) {
  const range = IDBKeyRange.bound([name], [name, []]); // a list sorts after every text and number
  const { store } = (await database()).transaction(STORE);
  const [keys, values] = await Promise.all([store.getAllKeys(range), store.getAll(range)]);
  return new Box(
    name,
    keys.map((key, i) => [(key as Key[])[1]!, values[i]]),
  );
}

const boxes = new Map<string, Promise<Box>>();

/** The box of that name, opened at its first use. A failed opening is tried again at the next call. */
export function openBox(name: string) {
  const open = boxes.get(name);
  if (open) return open;
  const box = inTime(read(name));
  boxes.set(name, box);
  box.catch(() => boxes.delete(name));
  return box;
}

/** A box that grows without end: only the entry that is asked for is read. */
export function largeBox(name: string) {
  const find = async (key: Key) => (await inTime(database())).get(STORE, [name, key]);
  return {
    get: (key: Key): Promise<any> => inTime(find(key)),
    async put(key: Key, value: unknown) {
      await (await inTime(database())).put(STORE, value, [name, key]);
    },
  };
}
