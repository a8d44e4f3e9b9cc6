/** On this channel the module sends its HTTP requests, as a page may neither set nor read their every header. */
export const HTTP_CHANNEL = "http";

/** The data of the method "send". */
export interface WireRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: ArrayBuffer;
  /** In milliseconds. A phase that takes longer fails the call with the phase's name as the code. */
  timeouts: { connect: number; send: number; receive: number };
  /** "host:port" of a capture proxy to try before the direct way. */
  proxy?: string;
}

/** The answer to the method "send", whatever the status. */
export interface WireAnswer {
  status: number;
  /** In their order; "set-cookie" may come several times. */
  headers: [name: string, value: string][];
  body: ArrayBuffer;
}
