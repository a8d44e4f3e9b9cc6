import { failAt, failKind } from "./decode_error.ts";
import { by, Field, int, isMap, rawList, text } from "./field.ts";

export { DecodeError } from "./decode_error.ts";
export { by, date, Field, flag, id, inJson, int, looseText, map, raw, rawList, real, text, yes } from "./field.ts";

/** A model's class, as a type for functions that decode any of them. */
export type ModelOf<M> = (new () => M) & { fromJson(json: unknown): any; decode(value: unknown): any };

/** A field that holds another model. */
export const one = <M>(model: ModelOf<M>) =>
  by((found): M | undefined => (found === undefined ? found : model.fromJson(found)));

type ReadItem<T> = (value: unknown) => T;

function readAll<T>(values: readonly unknown[], read: ReadItem<T>) {
  const readAt = (value: unknown, index: number) => {
    try {
      return read(value ?? undefined);
    } catch (error) {
      failAt(`[${index}]`, error);
    }
  };
  return values.map(readAt);
}

/** Leaves out the records that can't be read, and reports the first. When there is no other, the list itself has failed. */
function readRecords<T>(values: readonly unknown[], read: ReadItem<T>) {
  try {
    return readAll(values, read);
  } catch (error) {
    const records = values.flatMap((value) => {
      try {
        return [read(value ?? undefined)];
      } catch {
        return [];
      }
    });
    if (!records.length) throw error;
    reportError(error);
    return records;
  }
}

const listBy = <T>(item: Field<T> | ModelOf<T>, readItems: typeof readAll) => {
  const { read } = (item instanceof Field ? item : one(item)).required;
  return by((found) => {
    if (found === undefined) return;
    return Array.isArray(found) ? readItems(found, (value) => read(value, {})) : failKind("a list", found);
  });
};

/**
 * A field that holds a list. Of models, those that can't be read are left out; a list of texts or ids fails as a whole.
 */
export const list = <T>(item: Field<T> | ModelOf<T>) => listBy(item, item instanceof Field ? readAll : readRecords);

/** A list of records that counts only as a whole, such as levels, which go by their places. */
export const wholeList = <T>(item: ModelOf<T>) => listBy(item, readAll);

/**
 * Declares a model and its type in one statement, as the schema by which JSON is validated. Keys that no field names are
 * ignored; a value of the wrong kind fails with the field's path:
 *
 *     class Tag extends model({ tagId: id, name: text.or("") }) {}
 */
export function model<F extends Record<string, Field<any>>>(fields: F) {
  const plan = Object.entries(fields).map(([name, { read, keys = [name] }]) => ({ name, read, keys }));

  class Model {
    static fromJson<M>(this: new () => M, json: any): M {
      if (!isMap(json)) failKind("an object", json);
      const result: any = new this();
      for (const { name, read, keys } of plan) {
        const key = keys.find((key) => json[key] != null) ?? keys[0]!;
        try {
          result[name] = read(json[key] ?? undefined, json);
        } catch (error) {
          failAt(`.${key}`, error);
        }
      }
      return result;
    }

    /** As `fromJson`, but gives nothing for null, and a model that is decoded already as it is. */
    static decode<M>(this: ModelOf<M>, value: unknown): M | undefined {
      if (value == null) return;
      return value instanceof this ? value : this.fromJson(value);
    }

    static multipleDecode<M>(this: ModelOf<M>, values: unknown): M[] {
      return readRecords(rawList.required.read(values, {}), (value) => this.decode(value));
    }
  }

  type Fields = { [K in keyof F]: F[K] extends Field<infer T> ? T : never };
  return Model as Omit<typeof Model, "prototype"> & (new () => Fields);
}

/** Reads the records of a list one by one: one that can't be read is reported, and costs only its own row. */
export function readEach<Item, T>(items: readonly Item[], read: (item: Item, index: number) => T) {
  const results: NonNullable<T>[] = [];
  for (const [index, item] of items.entries()) {
    try {
      const result = read(item, index);
      if (result != null) results.push(result);
    } catch (error) {
      reportError(error);
    }
  }
  return results;
}

/** The same where something must come of the list: it has failed when none of its records can be read. */
export function readItems<Item, T>(items: readonly Item[], read: (item: Item, index: number) => T) {
  const readable = readEach(items, read);
  if (items.length && !readable.length) throw new TypeError("None of a list's records can be read.");
  return readable;
}

/**
 * A field for a list that its page can do without: records that can't be read are left out, even when that is all of
 * them.
 */
export const extras = <M>(model: ModelOf<M>) =>
  by((found, json) => {
    const items = rawList.read(found, json);
    return items && readEach(items, (item): M => model.decode(item));
  });

/** The model of an answer: the envelope that every endpoint has, around its own data. */
export const answer = <T>(data: Field<T>) => model({ code: int, msg: text, data });

/** An answer whose data nobody reads. */
export class ResponseDataBaseModel extends answer(by((found): unknown => found)) {}
