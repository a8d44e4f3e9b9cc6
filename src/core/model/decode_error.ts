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

const LONGEST_VALUE = 80;

export function fail(problem: string): never {
  throw new DecodeError(problem);
}

export function failKind(wanted: string, value: unknown): never {
  return fail(`must be ${wanted}, but is ${JSON.stringify(value)?.slice(0, LONGEST_VALUE)}`);
}

/** Throws an error on, with the step that led to it put before its path. */
export function failAt(step: string, error: unknown): never {
  throw error instanceof DecodeError ? new DecodeError(error.problem, step + error.path) : error;
}
