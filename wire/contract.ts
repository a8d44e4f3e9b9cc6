/**
 * What the app and the module say to each other, typed once for both ends. This file holds the kinds; what is said
 * stands in `features/`, one file each, which adds to the interfaces below. The screens that the app must have are in
 * `app_screens.ts`.
 *
 * ```ts
 * declare module "../contract.ts" {
 *   interface AppPaths {
 *     "/bookshelf/addBatch"(query: { bookIds: string }): void;
 *   }
 * }
 * ```
 *
 * A function's argument is the data that goes out, its result the answer that comes back.
 */

/** Paths of the bridge that the app answers. All parameters are texts; ":name" stands for one part of the path. */
export interface AppPaths {
  /** An event of the module: see `ModuleEvents`. */
  "/_event/:name"(query?: Texts): void;
  /** From now on the module wants to hear of this event: see `AppEvents`. */
  "/_listen/:name"(): void;
}

/** Paths of the bridge that the module answers. */
export interface ModulePaths {
  /** An event of the app: see `AppEvents`. */
  "/_event/:event_name"(query?: Texts): void;
}

/** What the app tells the module over the bridge. */
export interface AppEvents {
  /** Somebody has logged in: what was known of the former reader is forgotten. */
  login(): void;
  logout(): void;
}

/** What the module tells the app over the bridge. */
export interface ModuleEvents {
  /** The reader has chosen a main tab. */
  onSelectTabbar(data: { index: string; url: string }): void;
}

/** Methods that the app answers, by channel. */
export interface AppChannels {
  "app.channel": AppMethods;
  "com.kostra.hibridge": { invoke(call: { url: string }): BridgeAnswer };
}

/** Methods that the module answers, by channel. */
export interface ModuleChannels {
  "app.channel": ModuleMethods;
  /** The answer is "/_callback?result=" and a `BridgeAnswer` as form-encoded JSON. */
  "com.kostra.hibridge": { invoke(call: { url: string }): string };
}

/** What the app answers on "app.channel", which many features share. */
export interface AppMethods {
  /** Whether somebody is logged in. */
  "login.isLogin"(data?: { fromPurchase: "0" | "1" }): boolean;
}

/** What the module answers on "app.channel". */
export interface ModuleMethods {
  /** Android: a volume key was pressed. */
  "user.volume"(data: { currentVolume: number }): boolean;
}

/** How a call of the bridge went: 0 is success. */
export interface BridgeAnswer {
  code: number;
  /** Why it has failed, in words that readers may see. */
  msg?: string | null;
  /** The answer: what `AppPaths` or `ModulePaths` says of the path. */
  data?: unknown;
}

export type Texts = Record<string, string>;

/** An empty object. */
export type Nothing = Record<string, never>;

type Says = (data: any) => unknown;
/** An entry of one of the tables above. */
type Entry<Table, Name> = Name extends keyof Table ? Extract<Table[Name], Says> : never;

/** The data that goes with a path, method or event. */
export type DataOf<Table, Name> = Parameters<Entry<Table, Name>>[0];
/** The answer to it. */
export type AnswerOf<Table, Name> = ReturnType<Entry<Table, Name>>;

/** The arguments of a call: its data, which only some calls can do without, and more. */
export type Said<Data, More extends unknown[] = []> = undefined extends Data
  ? [data?: Data, ...more: More]
  : [data: Data, ...more: More];

/** "/book/:id/gift" as it is called: "/book/5/gift". */
type Called<Path> = Path extends `${infer Start}:${infer Rest}`
  ? `${Start}${string}${Rest extends `${string}/${infer End}` ? Called<`/${End}`> : ""}`
  : Path;

/** A path of the table as it is called, with a query or without. */
export type UrlOf<Table> = Called<keyof Table> | `${Called<keyof Table> & string}?${string}`;

/** The path of the table that a URL calls. */
export type PathOf<Table, Url> = {
  [Path in keyof Table]: Url extends Called<Path> | `${Called<Path> & string}?${string}` ? Path : never;
}[keyof Table];

/** The ":name" parts of a path. */
export type PartsOf<Path> = Path extends `${string}:${infer Rest}`
  ? Rest extends `${infer Name}/${infer End}`
    ? Name | PartsOf<`/${End}`>
    : Rest
  : never;
