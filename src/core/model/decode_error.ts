/** A value in an answer does not fit its model. The message starts with the path of the field. */
export class DecodeError extends TypeError {
  override name = "DecodeError";
  readonly problem: string;
  readonly path: string;

  constructor(problem: string, path = "") {
    super(`${path || "json"} ${problem}`);
    this.problem = problem;
    this.path = path;
  }
}

const KINDS: Record<string, string> = { string: "a text", number: "a number", boolean: "true or false" };

export function fail(problem: string): never {
  throw new DecodeError(problem);
}

/** Names the kind that was found, not the value, which may be a reader's own. */
export function failKind(wanted: string, value: unknown): never {
  const found = Array.isArray(value) ? "a list" : (KINDS[typeof value] ?? "an object");
  return fail(`must be ${wanted}, but is ${value == null ? "missing" : found}`);
}

/** Throws an error on, with the step that led to it put before its path. */
export function failAt(step: string, error: unknown): never {
  throw error instanceof DecodeError ? new DecodeError(error.problem, step + error.path) : error;
}
