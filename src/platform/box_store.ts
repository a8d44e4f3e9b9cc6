import { type IDBPDatabase, openDB } from "idb";
import { until } from "./until.ts";

type Key = string | number;
/** Makes a value of the one that the phone holds. Nothing deletes it. */
type Change = (stored: any) => unknown;
/** How a value is read, as by the field of a model: another kind fails, and so it may where there is none. */
interface Kind<T> {
  read(found: any, around: object): T;
}

const STORE = "entries";
/** How long the phone may take to open the database, or to answer, in milliseconds: pages wait for what they remember. */
const PATIENCE = 1500;
/** So long whoever must know waits for a slow phone, in milliseconds. */
const LATE = 10_000;

let opened: Promise<IDBPDatabase> | undefined;
/** While it is being opened: nobody waits for it twice. */
let patience: AbortSignal | undefined;

async function database() {
  if (opened) return opened;
  const forget = () => {
    opened = patience = undefined; // the next use opens it again
  };
  opened = openDB("boxes", 1, {
    upgrade: (db) => void db.createObjectStore(STORE),
    // Another window deletes the database or brings a newer one, and waits for us.
    blocking(_current, _wanted, { target }) {
      forget();
      (target as IDBDatabase).close();
    },
    terminated: forget,
  });
  patience = AbortSignal.timeout(PATIENCE);
  opened.then(() => {
    patience = undefined;
  }, forget);
  return opened;
}

/** What is stored, as what it should be. An older or newer version may have left another kind: that counts as none. */
function readAs<T>(key: Key, { read }: Kind<T>, stored: unknown) {
  try {
    return read(stored ?? undefined, {});
  } catch (error) {
    const nothing = read(undefined, {});
    console.warn(`velt: what is stored as ${key} is not used: ${error}`);
    return nothing;
  }
}

const unlessSlow = <T>(answer: Promise<T>) => until(patience ?? AbortSignal.timeout(PATIENCE), answer);

/** All of a box: a list sorts after every text and number. */
const rangeOf = (name: string) => IDBKeyRange.bound([name], [name, []]);

let isLosing = false;

/** Says once that the phone keeps nothing, until it does again. */
async function orTell<T>(answer: Promise<T>) {
  try {
    const value = await answer;
    isLosing = false;
    return value;
  } catch (error) {
    if (!isLosing) console.warn(`velt: the phone stores nothing for now: ${error}`);
    isLosing = true;
  }
}

/**
 * A named key-value store in IndexedDB. It is read whole when it is opened; from then on `get` answers at once. Values
 * keep their kinds: dates, lists, maps. Give it plain values, no observables.
 *
 * While the database can't be opened the box is empty, and keeps what it is given in memory; both come together as soon as
 * the phone lets them. Nothing fails for the phone's sake but `get`, which never takes "not known yet" for "none", and `sync`,
 * for who must know that it is stored.
 */
export class Box {
  readonly name: string;
  readonly #entries = new Map<Key, unknown>();
  /** What the phone does not have yet. */
  #changes = new Map<Key, Change>();
  #isRead = false;
  /** The phone has said that it can't read or store now: what is new lives in memory. */
  #isRefused = false;
  /** The exchange that takes all changes until now; it waits for the one before. */
  #next?: Promise<void>;
  #last?: Promise<void>;

  constructor(name: string) {
    this.name = name;
  }

  /** All keys, numbers first, in their order. */
  get keys() {
    const isBefore = (a: Key, b: Key) => (typeof a === typeof b ? a < b : typeof a === "number");
    return [...this.#entries.keys()].sort((a, b) => (isBefore(a, b) ? -1 : 1));
  }

  /**
   * Reads a value as the kind that it should be: `get("count", int.or(0))`. What is of another kind costs only itself. Fails
   * while a slow phone has yet to tell what it holds: that is not "none".
   */
  get<T>(key: Key, kind: Kind<T>): T;
  /** The value as it is, whatever that may be. */
  get(key: Key): unknown;
  get(key: Key, kind?: Kind<unknown>) {
    if (!this.#isKnown) throw new Error(`nobody knows yet whether the phone holds ${this.name} ${key}`);
    return kind ? this.getIfReady(key, kind) : this.getIfReady(key);
  }

  /** As `get`, but what a slow phone has yet to tell counts as none. For what does no harm then, such as a tip that shows again. */
  getIfReady<T>(key: Key, kind: Kind<T>): T;
  getIfReady(key: Key): unknown;
  getIfReady(key: Key, kind?: Kind<unknown>) {
    const stored = this.#entries.get(key);
    return kind ? readAs(key, kind, stored) : stored;
  }

  /** Whether it has all that the phone holds. */
  get isRead() {
    return this.#isRead;
  }

  get #isKnown() {
    return this.#isRead || this.#isRefused;
  }

  /** Done when `get` answers. Waits for a slow phone, and fails when that takes too long. */
  async ready() {
    if (this.#isKnown) return;
    try {
      await until(AbortSignal.timeout(LATE), this.#meet());
    } catch (error) {
      if (!this.#isKnown) throw error;
    }
  }

  /** Done when the phone has it, or can't take it now. */
  async put(key: Key, value: unknown) {
    const kept = structuredClone(value); // a copy, as the phone may take the value later
    set(this.#entries, key, kept);
    this.#changes.set(key, () => kept);
    await this.settle();
  }

  /** Puts a value under a number that is higher than those before it, and that no other window takes. */
  add(value: unknown) {
    const last = Number(this.keys.findLast((key) => typeof key === "number") ?? 0);
    return this.put(Math.max(Date.now(), Math.floor(last) + 1) + Math.random(), value);
  }

  /** Puts what is made of the phone's value, which another window may have changed. One that can't be read is none. */
  async update(key: Key, make: Change) {
    const change: Change = (stored) => {
      try {
        return structuredClone(make(stored));
      } catch {
        return structuredClone(make(undefined));
      }
    };
    set(this.#entries, key, change(this.#entries.get(key)));
    this.#changes.set(key, inTurn(this.#changes.get(key), change));
    await this.settle();
  }

  async delete(...keys: Key[]) {
    for (const key of keys) {
      this.#entries.delete(key);
      this.#changes.set(key, () => undefined);
    }
    await this.settle();
  }

  /** Done when box and phone hold the same. Fails while they can't. */
  async sync() {
    await unlessSlow(this.#meet());
  }

  /** As `sync`, but waits for a slow phone as long as it takes. */
  async syncLate() {
    await this.#meet();
  }

  /** As `sync`, but never fails. */
  settle() {
    return orTell(this.sync());
  }

  #meet() {
    if (!this.#next) {
      this.#next = this.#exchange(this.#last);
      this.#next.catch(() => {
        this.#isRefused = true;
      });
    }
    return this.#next;
  }

  async #exchange(last?: Promise<void>) {
    await Promise.allSettled([last]);
    let db: IDBPDatabase;
    try {
      db = await database();
    } finally {
      this.#last = this.#next;
      this.#next = undefined;
    }
    if (!this.#isRead) await this.#read(db);
    if (this.#changes.size) await this.#write(db);
  }

  async #read(db: IDBPDatabase) {
    const { store } = db.transaction(STORE);
    const range = rangeOf(this.name);
    const [places, values] = await Promise.all([store.getAllKeys(range), store.getAll(range)]);
    for (const [i, place] of places.entries()) {
      const key = (place as Key[])[1]!;
      const change = this.#changes.get(key);
      set(this.#entries, key, change ? change(values[i]) : values[i]);
    }
    this.#isRead = true;
  }

  async #write(db: IDBPDatabase) {
    const changes = this.#changes;
    this.#changes = new Map();
    try {
      const { store, done } = db.transaction(STORE, "readwrite", { durability: "strict" });
      const write = async ([key, change]: [Key, Change]) => {
        const place = [this.name, key];
        const value = change(await store.get(place));
        if (!this.#changes.has(key)) set(this.#entries, key, value);
        await (value === undefined ? store.delete(place) : store.put(value, place));
      };
      await Promise.all([...[...changes].map(write), done]);
    } catch (error) {
      for (const [key, change] of changes) this.#changes.set(key, inTurn(change, this.#changes.get(key)));
      throw error;
    }
  }
}

function set(entries: Map<Key, unknown>, key: Key, value: unknown) {
  if (value === undefined) entries.delete(key);
  else entries.set(key, value);
}

/** One change after another. */
const inTurn = (first?: Change, second?: Change): Change =>
  first && second ? (stored) => second(first(stored)) : (first ?? second)!;

const boxes = new Map<string, Box>();

/** The box of that name. What the phone could not do before is tried again at each call. */
export async function openBox(name: string) {
  const box = boxes.get(name) ?? new Box(name);
  boxes.set(name, box);
  const settled = box.settle();
  if (!box.isRead) await settled;
  return box;
}

/** Where a large box has its keys, those that were put in last at the end. Its own keys are texts. */
const ORDER = 0;

/** A box for large entries, of which it keeps the newest: only the one that is asked for is read, and none stays in memory. */
export function largeBox(name: string, most: number) {
  const write = async (key: string, value: unknown) => {
    const { store, done } = (await database()).transaction(STORE, "readwrite");
    const places = await store.getAllKeys(rangeOf(name));
    const stored = await store.get([name, ORDER]);
    const known: readonly Key[] = Array.isArray(stored) ? stored : [];
    const keys = places.map((place) => (place as Key[])[1]!).filter((other) => other !== ORDER && other !== key);
    keys.sort((a, b) => known.indexOf(a) - known.indexOf(b));
    const surplus = keys.splice(0, keys.length + 1 - most);
    await Promise.all([
      ...surplus.map((old) => store.delete([name, old])),
      store.put([...keys, key], [name, ORDER]),
      store.put(value, [name, key]),
      done,
    ]);
  };
  return {
    async get<T>(key: string, kind: Kind<T>) {
      return readAs(key, kind, await orTell(unlessSlow(database().then((db) => db.get(STORE, [name, key])))));
    },
    async put(key: string, value: unknown) {
      await orTell(unlessSlow(write(key, value)));
    },
    async clear() {
      await orTell(unlessSlow(database().then((db) => db.delete(STORE, rangeOf(name)))));
    },
  };
}
