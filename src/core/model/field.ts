import { fail, failKind } from "./decode_error.ts";

type Json = Record<string, any>;

/** `found` is undefined where the key is absent or null; `json` is the object around it. */
type Read<T> = (found: any, json: Json) => T;

// Models must not share a default list.
const copy = <T>(value: T) => (Array.isArray(value) ? value.slice() : value) as T;

/** How one field of a model is read. It may be absent unless it says `.required` or `.or(…)`. */
export class Field<T> {
  readonly read: Read<T>;
  readonly keys?: readonly string[];

  constructor(read: Read<T>, keys?: readonly string[]) {
    this.read = read;
    this.keys = keys;
  }

  /** The keys to look under instead of the field's own name: the first that holds a value wins. */
  from(...keys: string[]) {
    return new Field(this.read, keys);
  }

  get required() {
    return new Field((found, json) => this.read(found, json) ?? fail("is missing"), this.keys);
  }

  /** What the field holds when it is absent. */
  or(value: NonNullable<T>) {
    return new Field((found, json) => this.read(found, json) ?? copy(value), this.keys);
  }
}

/** A field with a rule of its own. */
export const by = <T>(read: Read<T>) => new Field(read);

const kind = <T>(wanted: string, is: (value: unknown) => value is T) =>
  by((found): T | undefined => (found === undefined || is(found) ? found : failKind(wanted, found)));

export const isMap = (value: unknown): value is Json =>
  typeof value === "object" && value !== null && !Array.isArray(value);

export const text = kind("a text", (value) => typeof value === "string");
export const flag = kind("true or false", (value) => typeof value === "boolean");
export const real = kind("a number", (value) => typeof value === "number");
export const int = kind("an integer", (value): value is number => Number.isSafeInteger(value));

const anyList = kind("a list", (value): value is unknown[] => Array.isArray(value));
/** A list of whatever it holds but gaps, for the view that shows it to decode. */
export const rawList = by((found): unknown[] | undefined => anyList.read(found, {})?.filter((item) => item != null));
/** An object as it came, for data that needs no model. */
export const map = kind("an object", isMap);

/** An integer by which the service says yes: 1. Any other is a no, and so is none. */
export const yes = by((found) => int.read(found, {}) === 1);

/** An integer that names something: a text here, as it can be longer than a number holds. */
export const id = by((found) =>
  typeof found === "string" && /^-?\d+$/.test(found) ? found : int.read(found, {})?.toString(),
);

/** A text of the app's, such as an id, which some apps keep as a number. */
export const looseText = by((found): string | undefined =>
  Number.isSafeInteger(found) ? String(found) : text.read(found, {}),
);

export const date = kind("a date", (value) => value instanceof Date);

/** A value that is kept as the text of its JSON. */
export const inJson = <T>(field: Field<T>) =>
  by((found) => field.read(found === undefined ? found : (JSON.parse(text.required.read(found, {})) ?? undefined), {}));

/** Any value, as it came. */
export const raw = by((found): any => found);
