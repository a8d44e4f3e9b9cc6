import { until } from "#platform/until.ts";
import { TimeoutError } from "./error.ts";

/** How long each phase of a request may take when the caller sets no limit, in milliseconds. */
export const DEFAULT_TIMEOUT = 20_000;

export interface HttpRequest {
  method: "GET" | "POST";
  baseUrl: string;
  /** Below the base address, or a whole address. */
  path: string;
  /** An entry that is null goes out as the bare key; one that is undefined does not go out. */
  query: object;
  /** A map goes out as JSON; a text, a form or bytes as they are. */
  body?: unknown;
  headers: Record<string, string>;
  /** How long each phase may take, in milliseconds; 0 means that the caller sets no limit of its own. */
  timeouts: { connect: number; send: number; receive: number };
  /** Cancels the request. For steps and the adapter it also ends when the request has run out of time. */
  signal?: AbortSignal;
  /** The reader whose action it is: see `presentReader`. It is not sent, and its answer not heard, when they have left. */
  sender?: number;
  /** The answer to the action counts also when they have left: what was written has been sent. */
  outlivesSender?: boolean;
  /** Sent again it would count again, as a text or a gift does. */
  countsTwice?: boolean;
  /** It goes out also when nobody knows who reads: its answer is the same for everybody. */
  isForAnybody?: boolean;
  /** What steps note down for themselves. */
  extra?: Record<string, unknown>;
}

export interface HttpAnswer {
  request: HttpRequest;
  /** Absent where the answer did not come over HTTP. */
  status?: number;
  headers: Record<string, string[]>;
  data: unknown;
}

/** Every failure of a request, around its cause: `OfflineError`, `UnexpectCodeError`, `StatusError` … */
export class HttpError extends Error {
  override name = "HttpError";
  readonly request: HttpRequest;

  constructor(request: HttpRequest, cause: unknown) {
    super(`${request.path}: ${cause}`, { cause });
    this.request = request;
  }
}

/** Nothing passes on to the next step. Anything else ends the request there: no later step of any kind runs. */
type Ending = HttpAnswer | HttpError | undefined;
type Handler<T> = (value: T) => Ending | Promise<Ending>;

export interface Step {
  request?: Handler<HttpRequest>;
  answer?: Handler<HttpAnswer>;
  /** For what the network or a step has thrown. */
  error?: Handler<HttpError>;
}

export type Adapter = (request: HttpRequest) => Promise<HttpAnswer>;

/** Ends a request that is cancelled, or that has used up its limits wherever it hangs. */
function limit({ timeouts, signal }: HttpRequest) {
  const end = new AbortController();
  const longest = Object.values(timeouts).reduce((sum, phase) => sum + (phase || DEFAULT_TIMEOUT), 0);
  const timer = setTimeout(() => end.abort(new TimeoutError("receive")), longest);
  const cancel = () => end.abort(signal?.reason);
  if (signal?.aborted) cancel();
  signal?.addEventListener("abort", cancel);
  const lift = () => {
    clearTimeout(timer);
    signal?.removeEventListener("abort", cancel);
  };
  return { signal: end.signal, lift };
}

/** Sends requests through ordered steps, its interceptors, and a replaceable adapter. */
export class HttpClient {
  adapter: Adapter;
  readonly steps: Step[];

  constructor(adapter: Adapter, steps: Step[] = []) {
    this.adapter = adapter;
    this.steps = steps;
  }

  async send(options: Pick<HttpRequest, "path"> & Partial<HttpRequest>): Promise<HttpAnswer> {
    const request: HttpRequest = {
      method: "GET",
      baseUrl: "",
      query: {},
      ...options,
      headers: { ...options.headers },
      timeouts: { connect: 0, send: 0, receive: 0, ...options.timeouts },
    };
    const { signal, lift } = limit(request);
    request.signal = signal;
    const ending = await until(signal, this.#pass(request))
      .catch(async (cause) => {
        const error = cause instanceof HttpError ? cause : new HttpError(request, cause);
        return (await this.#run((step) => step.error?.(error))) ?? error;
      })
      .finally(lift);
    if (ending instanceof HttpError) throw ending;
    return ending;
  }

  async #pass(request: HttpRequest) {
    const early = await this.#run((step) => step.request?.(request));
    if (early) return early;
    request.signal?.throwIfAborted();
    const answer = await this.adapter(request);
    return (await this.#run((step) => step.answer?.(answer))) ?? answer;
  }

  async #run(handle: (step: Step) => ReturnType<Handler<never>>) {
    for (const step of this.steps) {
      const ending = await handle(step);
      if (ending) return ending;
    }
  }
}
