/*
 * Starts the development server on a free port and checks that a malformed address costs only that
 * one request.
 */
import { expect, test } from "vitest";
import { serve } from "./serve.ts";

test("refuses an address that nobody can read, and goes on", async () => {
  const { port, close } = await serve({ module: "public", host: "host", port: 0 });
  const ask = async (path: string) => (await fetch(`http://127.0.0.1:${port}${path}`)).status;
  // A lone "%" starts no valid escape, so decoding it throws; the later 200 shows that the server
  // survived.
  expect(await ask("/module/%")).toBe(400);
  expect(await ask("/module/%2e%2e/package.json")).toBe(404);
  expect(await ask("/")).toBe(200);
  close();
});
