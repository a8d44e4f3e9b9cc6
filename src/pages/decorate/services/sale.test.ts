import { beforeEach, expect, test, vi } from "vitest";
import { HttpError } from "#core/http/client.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { StatusError } from "#core/http/error.ts";
import { forgetReader } from "#core/user/reader.ts";
import { Actor } from "#core/user/user.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { decorationUser } from "./decoration_user.ts";
import { Price } from "./decorations.ts";
import { buy, isBuying } from "./purchase.ts";

connectTestHost().handle("zq_data", () => "phone");

const PRICE = Price.fromJson({ priceId: "p", count: 30 });
/** What the service has of the reader's, and what becomes of the next answers to a purchase. */
let owned: string[];
let answers: ("ok" | "lost")[];
let isListLost = false;
const sent: string[] = [];
vi.spyOn(dioManager.client, "send").mockImplementation(async ({ path, body }) => {
  sent.push(path.split("/").at(-1)!);
  const answer = (data: object) => ({ data: { code: 0, data } }) as never;
  const isBuying = path.endsWith("/buy");
  if (isBuying ? answers.shift() === "lost" : isListLost) {
    const request = { baseUrl: "", path, query: {} } as never;
    throw new HttpError(request, new StatusError({ request, headers: {}, status: 500, data: "" }));
  }
  if (isBuying) owned.push((body as { id: string }).id);
  const items = owned.map((id) => ({ id, status: 1 }));
  return answer({ userInfo: { userId: "1", worthBalance: 70 }, useInfo: { title: "我的装扮", items } });
});

beforeEach(() => {
  forgetReader();
  sent.length = 0;
  owned = [];
});

test("a purchase is sent once, and logged", async () => {
  answers = ["ok"];
  const payer = new Actor();
  const first = buy(payer, "theme", "7", PRICE);
  expect([isBuying(), await buy(payer, "theme", "7", PRICE)]).toEqual([true, undefined]);
  expect(await first).toEqual({ outcome: "paid" });
  await expect.poll(() => sent).toEqual(["buy", "reportAppLog"]);
  expect(isBuying()).toBe(false);
});

test("a lost answer is made up for by what the reader has by now", async () => {
  answers = ["lost"];
  owned = ["7"];
  expect(await buy(new Actor(), "pendant", "7", PRICE)).toEqual({ outcome: "paid" });
  expect(sent.slice(0, 2)).toEqual(["buy", "myPendantInfo"]);
  expect(decorationUser.instance?.worthBalance).toBe(70);
});

test("what they don't have is not sold again before they are looked at once more", async () => {
  answers = ["lost", "ok"];
  expect(await buy(new Actor(), "bgc", "7", PRICE)).toEqual({ outcome: "unknown" });
  expect(sent).toEqual(["buy", "myBgcInfo"]);
  expect(await buy(new Actor(), "bgc", "7", PRICE)).toEqual({ outcome: "paid" });
  expect(sent.slice(2, 4)).toEqual(["myBgcInfo", "buy"]);
});

test("nothing is paid again while nobody can say whether they have it, and another item can be bought meanwhile", async () => {
  answers = ["lost", "ok"];
  isListLost = true;
  for (const _tap of [1, 2, 3]) expect(await buy(new Actor(), "theme", "7", PRICE)).toEqual({ outcome: "unknown" });
  expect(await buy(new Actor(), "theme", "8", PRICE)).toEqual({ outcome: "paid" });
  isListLost = false;
  owned.push("7"); // the first tap has done it
  expect(await buy(new Actor(), "theme", "7", PRICE)).toMatchObject({ outcome: "paid" });
  expect(sent.filter((path) => path === "buy")).toHaveLength(2);
});
