/*
 * Checks how the wardrobe combines what the service says of an item with what is known to be worn,
 * and how `wayTo` turns a status and a type into what the reader can do. The first test follows a
 * theme, which the app keeps; the second a frame, which `decorationUser` keeps. The steps in both
 * build on one shared wardrobe, so their order matters.
 */
import { expect, test } from "vitest";
import { askedNow } from "#core/store/asked.ts";
import { forgetReader } from "#core/user/reader.ts";
import { decorationUser } from "./decoration_user.ts";
import { wardrobe } from "./wardrobe.ts";
import { wayTo } from "./ways.ts";

test("what is worn goes by the one who keeps it, and everything else by the service", () => {
  // Gives a status 2 (in use), b 1 (owned) and c 0.
  const [a, b, c] = [2, 1, 0].map((status, i) => ({ id: "abc"[i], status }));
  const statuses = () => [a!, b!, c!].map((item) => wardrobe.statusOf("theme", item));
  wardrobe.learn("theme", [a!, b!, c!]);
  // Nobody has said yet which theme is on, so the service's statuses stand.
  expect(statuses()).toEqual([2, 1, 0]);
  wardrobe.wear("theme", "b");
  // The service's 2 for a is shown as 1, as b is worn now.
  expect(statuses()).toEqual([1, 2, 0]);
  wardrobe.own("theme", "c");
  // No item has this id, so none is in use: a falls to 1 again, and c is 1 through `own`.
  wardrobe.wear("theme", "-1");
  expect(statuses()).toEqual([1, 1, 1]);
  forgetReader();
  expect([wardrobe.statusOf("theme", c!), wardrobe.knows("theme", "c")]).toEqual([0, false]);
});

test("a frame is worn by the reader whose answer says so", () => {
  const frame = { id: "7", name: "星河", status: 1 };
  expect(wardrobe.statusOf("pendant", frame)).toBe(1);
  const learn = () => decorationUser.learn({ userId: "1", pendantId: "0" });
  learn();
  // Wrapped before the frame is put on, as an answer that was asked for earlier and comes later;
  // it must not take the frame off again.
  const learnLate = askedNow(learn);
  decorationUser.wear("pendant", frame);
  learnLate();
  expect(wardrobe.statusOf("pendant", frame)).toBe(2);
  decorationUser.wear("pendant");
  expect([wardrobe.statusOf("pendant", { ...frame, status: 2 }), decorationUser.worn("pendant").name]).toEqual([1, ""]);
});

// The same number means different things by kind: 4 is "yearly" for a theme and "activity" for a
// background. A status of 1, 2 or 3 decides before the type is looked at, and a type without an
// entry, such as 1 for bgc, gives "coins".
test.each([
  { kind: "theme", status: 3, type: 3, way: "over" },
  { kind: "theme", status: 1, type: 3, way: "owned" },
  { kind: "theme", status: 0, type: 3, way: "member" },
  { kind: "theme", status: 0, type: 4, way: "yearly" },
  { kind: "theme", status: 0, type: 1, way: "activity" },
  { kind: "background", status: 0, type: 3, way: "yearly" },
  { kind: "background", status: 0, type: 2, way: "member" },
  { kind: "background", status: 0, type: 4, way: "activity" },
  { kind: "pendant", status: 0, type: 2, way: "activity" },
  { kind: "bgc", status: 0, type: 1, way: "coins" },
] as const)("$kind of type $type with status $status: $way", ({ kind, status, type, way }) => {
  expect(wayTo(kind, status, { type, actBeginTime: 0 })).toBe(way);
  // The same item a second before its activity begins.
  if (way === "activity") expect(wayTo(kind, 0, { type, actBeginTime: Date.now() + 1000 })).toBe("soon");
});
