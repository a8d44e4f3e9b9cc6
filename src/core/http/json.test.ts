import { expect, test } from "vitest";
import { parseJson, writeJson } from "./json.ts";

test.each([
  ['{"id":1234567890123456789}', { id: "1234567890123456789" }],
  ['{"ids":[ -9007199254740993,1]}', { ids: ["-9007199254740993", 1] }],
  ["9007199254740991", 9007199254740991], // the last that a number holds
  ['{"price":12345678901.23456,"big":1.234567890123e+30}', { price: 12345678901.23456, big: 1.234567890123e30 }],
  [
    '["say \\"1:1234567890123456789\\"", "\\\\", 1234567890123456789]',
    ['say "1:1234567890123456789"', "\\", "1234567890123456789"],
  ],
])("reads %s without loss", (json, value) => {
  expect(parseJson(json)).toEqual(value);
});

test("writes a long id back as a number", () => {
  expect(writeJson({ id: BigInt("1234567890123456789"), ids: [5n], name: "12" })).toBe(
    '{"id":1234567890123456789,"ids":[5],"name":"12"}',
  );
});
