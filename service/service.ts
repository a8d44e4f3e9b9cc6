import type { IncomingMessage, ServerResponse } from "node:http";

/** The development service: stands in for the HTTP JSON API. */
export async function service(_request: IncomingMessage, answer: ServerResponse) {
  answer.writeHead(404).end();
}
