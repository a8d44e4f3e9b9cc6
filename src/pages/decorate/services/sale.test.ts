/*
 * Buys a theme for coins through `Payments.sell` while the HTTP client's `send` is replaced by a
 * small service. That service writes the last part of each request's path to `sent` and keeps what
 * was bought in `owned`, so a list fetched after a failed answer still tells whether the purchase
 * went through. The three cases differ in `answer`, which is set before the sale starts. `sent`
 * and `owned` outlive a case and are reset before the next one.
 */
import "fake-indexeddb/auto";
import { beforeEach, expect, test, vi } from "vitest";
import { HttpError } from "#core/http/client.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { StatusError, UnexpectCodeError } from "#core/http/error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { Payments } from "#core/pay/payments.ts";
import { forgetReader } from "#core/user/reader.ts";
import { connectTestHost } from "#platform/test_host.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { decorationUser } from "./decoration_user.ts";
import { Price } from "./decorations.ts";
import { orderOf, saleOf } from "./sale.ts";
import { wardrobe } from "./wardrobe.ts";

const host = connectTestHost();
host.handle("zq_data", () => "7");
host.handle("app.channel", () => true);
const said = vi.spyOn(Toast, "show").mockImplementation(() => {});

/** What the service has of the reader's, and what becomes of a purchase. */
let owned: string[];
let answer: "ok" | "lost" | "refused";
const sent: string[] = [];
vi.spyOn(dioManager.client, "send").mockImplementation(async ({ path, body }) => {
  sent.push(path.split("/").at(-1)!);
  if (path.endsWith("/buy")) {
    const request = { baseUrl: "", path, query: {} } as never;
    const response = { request, headers: {}, status: 500, data: {} };
    // Thrown before the push below: after a refusal the reader owns nothing.
    if (answer === "refused") throw new HttpError(request, new UnexpectCodeError(response, 1, "价格有变化"));
    // Comes before the "lost" error, so the purchase counts although its answer is a 500, and the
    // next list contains the item.
    owned.push((body as { id: string }).id);
    if (answer === "lost") throw new HttpError(request, new StatusError(response));
  }
  const items = owned.map((id) => ({ id, status: 1 }));
  const data = { userInfo: { userId: "7", worthBalance: 70 }, useInfo: { title: "我的装扮", items } };
  return { data: { code: 0, data } } as never;
});

beforeEach(() => {
  forgetReader();
  // Emptied in place, as the spy above goes on writing to this same array.
  sent.length = 0;
  owned = [];
});

test.each([
  ["ok", ["buy", "reportAppLog"], true, "购买成功"],
  ["lost", ["buy", "myThemeInfo", "reportAppLog"], true, "购买成功"],
  ["refused", ["buy"], false, "价格有变化"],
] as const)("a purchase whose answer is %s", async (outcome, requests, isTheirs, toast) => {
  answer = outcome;
  // With status 0 `isTheirs` gives false and not undefined, so `has` answers [0] from the start.
  wardrobe.learn("theme", [{ id: "7", status: 0 }]);
  const { version } = wardrobe;
  const price = Price.fromJson({ priceId: "p", count: 30 });
  const page = {
    get isInFront() {
      return !sent.length; // the reader goes on at once
    },
  } as PageContext;
  await new Payments().sell(page, saleOf("theme", "7"), async () => orderOf("theme", "7", price));
  await expect.poll(() => [sent, said.mock.lastCall?.[0]]).toEqual([requests, toast]);
  expect(wardrobe.isTheirs("theme", "7")).toBe(isTheirs);
  // Rises after a refusal too: `onThere` and `refuse` both call `invalidate`.
  expect(wardrobe.version).toBeGreaterThan(version); // prices and coins load anew
  // The 70 comes with the list that `load` fetches, which is requested in this case alone.
  if (outcome === "lost") expect(decorationUser.instance?.worthBalance).toBe(70);
});
