import { beforeEach, expect, test, vi } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { HTTP_CHANNEL, type WireRequest } from "#wire/http.ts";
import { sendRedpacket } from "./send_redpacket.ts";

const host = connectTestHost();
host.handle("zq_data", (method) => (method === "getBaseUrl" ? "" : "1"));
host.handle("com.kostra.hibridge", () => ({ code: 0 }));
/** How each payment is answered, in their order. */
let answers: ("lost" | "garbage" | "sent" | "refused")[];
let uuids: string[];
const SENT = { code: 0, data: { sendStatus: 0 } };
const REFUSED = { code: 0, data: { sendStatus: 1, createMessage: "余额不足" } };
host.handle(HTTP_CHANNEL, (_method, { body }: WireRequest) => {
  uuids.push(JSON.parse(new TextDecoder().decode(body)).uuid);
  const answer = answers.shift();
  if (answer === "lost") throw Object.assign(new Error("broken"), { code: "receive" });
  const text = answer === "garbage" ? "<html>" : JSON.stringify(answer === "sent" ? SENT : REFUSED);
  return { status: 200, headers: [], body: new TextEncoder().encode(text).buffer };
});
beforeEach(() => {
  forgetReader();
  uuids = [];
  vi.stubGlobal("reportError", vi.fn());
});

const packet = { ruleType: 4, amountWithFee: 114, bookId: "5", totalAmount: 100, totalCount: 3, message: "打call" };

test("a payment that nobody has answered goes on under its uuid, and the next red packet has its own", async () => {
  answers = ["lost", "garbage", "sent", "sent", "sent"];
  expect(await sendRedpacket({ ...packet, uuid: "a" })).toBe("unknown");
  expect(await sendRedpacket({ ...packet, uuid: "b", message: "请多多支持！" })).toBe("unknown");
  expect(await sendRedpacket({ ...packet, uuid: "c", totalCount: 4 })).toBe("sent"); // is another one
  expect(await sendRedpacket({ ...packet, uuid: "d" })).toBe("sent");
  expect(await sendRedpacket({ ...packet, uuid: "e" })).toBe("sent");
  expect(uuids).toEqual(["a", "a", "c", "a", "e"]);
});

test("a refusal ends a payment, and the next reader begins anew", async () => {
  answers = ["refused", "lost", "sent"];
  expect(await sendRedpacket({ ...packet, uuid: "a" })).toEqual({ refusal: "余额不足" });
  expect(await sendRedpacket({ ...packet, uuid: "b" })).toBe("unknown");
  forgetReader();
  await sendRedpacket({ ...packet, uuid: "c" });
  expect(uuids).toEqual(["a", "b", "c"]);
});
