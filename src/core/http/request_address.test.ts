import { expect, test } from "vitest";
import { requestAddress } from "./request_address.ts";

test.each([
  ["https://a.example/", "/x", {}, "https://a.example/x"],
  [
    "https://a.example/v1",
    "x",
    { a: 1, b: null, c: undefined, d: "好 &" },
    "https://a.example/v1/x?a=1&b&d=%E5%A5%BD+%26",
  ],
  ["https://a.example", "https://b.example/x?k=1", { a: "" }, "https://b.example/x?k=1&a="],
])("%s and %s with %j", (baseUrl, path, query, address) => {
  const request = { method: "GET", baseUrl, path, query, headers: {}, timeouts: { connect: 0, send: 0, receive: 0 } };
  expect(requestAddress(request as never)).toBe(address);
});
