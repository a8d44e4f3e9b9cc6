import type { WireAnswer, WireRequest } from "../http.ts";

declare module "../contract.ts" {
  interface AppChannels {
    /** The module's requests to the service, as a page may neither set nor read their every header. */
    http: { send(request: WireRequest): WireAnswer };
  }
  interface AppPaths {
    /** Android: whether the module's own way to the service is broken. Then "/native/request" takes its place. */
    "/native/SSLCrash"(): boolean;
    /**
     * Sends a request with the app's own client, headers and cookies. `data` is the body as Base64; the answer is text. It must
     * fail for a status outside 200 to 299, which the text does not tell: an error page may look like a success.
     */
    "/native/request"(query: { url: string; method: string; data: string }): string;
  }
}
