import type { AnswerOf, AppChannels, AppPaths, DataOf, ModuleEvents, PartsOf, Texts } from "../../wire/contract.ts";
import type { Host } from "./host.ts";

/** Fails a call of the bridge with a code of the app's own. */
export class BridgeError extends Error {
  readonly code: number;

  constructor(code: number, message: string) {
    super(message);
    this.code = code;
  }
}

/** What a native screen shows: a title, a sentence and the buttons that a reader would press. */
export interface NativeContent {
  title: string;
  text?: string;
  /** Below the text; read anew when it changes. Those that readers have spoken of show how many have. */
  paragraphs?: () => { text: string; count?: number; open?: () => unknown }[];
  buttons?: Record<string, () => unknown>;
}

/** A method answers now or later; what answers nothing may do as it likes. */
type Reply<Answer> = undefined extends Answer ? unknown : Answer | Promise<Answer>;
/** The query of a path and its ":name" segments. */
type ParametersOf<Path> = Omit<NonNullable<DataOf<AppPaths, Path>>, never> & Record<PartsOf<Path>, string>;

/**
 * What the app answers for one feature. Every file of `host/features/` exports one as `default`.
 * `wire/features/` names the paths and methods. The ":name" segments of a path arrive among the parameters.
 */
export interface Feature {
  /** Bridge paths: what the handler returns is the result's data. */
  paths?: {
    [Path in keyof AppPaths]?: (parameters: ParametersOf<Path>, host: Host) => Reply<AnswerOf<AppPaths, Path>>;
  };
  /** Methods by channel. */
  channels?: {
    [Channel in keyof AppChannels]?: {
      [Method in keyof AppChannels[Channel]]?: (
        data: DataOf<AppChannels[Channel], Method>,
        host: Host,
        signal: AbortSignal,
      ) => Reply<AnswerOf<AppChannels[Channel], Method>>;
    };
  };
  /** Native screens by path: all of `wire/app_screens.ts`, and what the app itself opens. */
  screens?: Record<string, (parameters: Texts, host: Host) => NativeContent | Promise<NativeContent>>;
  /** What the app does at the module's events. */
  heard?: { [Event in keyof ModuleEvents]?: (data: DataOf<ModuleEvents, Event>, host: Host) => unknown };
  /** What the panel can tell the module, by the label of its button. */
  events?: Record<string, (host: Host) => unknown>;
}

/** The parameters of a path that has the form of the pattern. */
export function matchPath(pattern: string, path: string): Texts | undefined {
  const wanted = pattern.split("/");
  const given = path.replace(/(.)\/$/, "$1").split("/");
  const parameters: Texts = {};
  if (wanted.length !== given.length) return;
  for (const [i, part] of wanted.entries()) {
    if (part.startsWith(":") && given[i]) parameters[part.slice(1)] = given[i];
    else if (part.toLowerCase() !== given[i]!.toLowerCase()) return;
  }
  return parameters;
}

/** The first entry of a table whose pattern fits the address, with the parameters of path and query. */
export function findPath<T>(table: Record<string, T>, address: string) {
  const [path, query] = address.split(/\?(.*)/s);
  for (const [pattern, entry] of Object.entries(table)) {
    const parameters = matchPath(pattern, path!);
    if (parameters) return { entry, parameters: { ...Object.fromEntries(new URLSearchParams(query)), ...parameters } };
  }
}
