import { beforeEach, describe, expect, it, vi } from "vitest";
import { text } from "#packages/method_channel/decoder.ts";
import { MethodChannel } from "#packages/method_channel/method_channel.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { SilenceError } from "#wire/port_link.ts";
import { HiBridge } from "./hibridge.ts";
import { HiBridgeResult } from "./hibridge_result.ts";

const host = connectTestHost();
const asked: string[] = [];
let answer: unknown;
host.handle("com.kostra.hibridge", (_method, { url }) => {
  asked.push(url);
  return answer;
});

const call = (url: string, method = "invoke") => host.call("com.kostra.hibridge", method, { url });
const result = (code: number, msg: string | null, data: unknown = null) =>
  `/_callback?result=${encodeURIComponent(JSON.stringify({ code, msg, data })).replaceAll("%20", "+")}`;

/** Also takes paths that no feature has. */
type AnyBridge = {
  invoke(url: string, params?: Record<string, string>): Promise<HiBridgeResult>;
  register(url: string, handler: (call: { params: object; query: object }) => HiBridgeResult): () => boolean;
} & Pick<HiBridge, "addListener" | "ask">;
let bridge: AnyBridge;
beforeEach(() => {
  bridge = new HiBridge() as unknown as AnyBridge;
  asked.length = 0;
  answer = { code: 0 };
});

describe("calling the host", () => {
  it.each([
    ["/a?x=1&z=3", { x: "2", y: "" }, "/a?x=2&z=3&y"],
    ["/_event/x", {}, "/_event/x?"],
    ["/a", { q: "a b!'()*~好" }, "/a?q=a+b%21%27%28%29%2A~%E5%A5%BD"],
    ["/a?x=1&y=%20", undefined, "/a?x=1&y=%20"],
  ])("%s", async (url, params, sent) => {
    await bridge.invoke(url, params);
    expect(asked).toEqual([sent]);
  });

  it("fails with the result", async () => {
    await expect(bridge.invoke("book/1")).rejects.toMatchObject({ code: -400, msg: 'Invalid url "book/1"' });
    expect(asked).toEqual([]);
    answer = { code: 7, msg: "no" };
    await expect(bridge.invoke("/a")).rejects.toMatchObject({ code: 7, msg: "no" });
    await expect(bridge.invoke("/a?key=1")).rejects.toSatisfy((error) => String(error) === "HiBridgeResult /a 7: no");
    for (answer of [{ code: "0" }, {}, null, "0"])
      await expect(bridge.invoke("/a")).rejects.toMatchObject({ code: -1, data: expect.any(TypeError) });
  });
});

it("decodes what it asks for, and names whom it asked", async () => {
  answer = { code: 0, data: "Velt/1" };
  expect(await bridge.ask("/user/useragent", text)).toBe("Velt/1");
  answer = { code: 0, data: 5 };
  await expect(bridge.ask("/user/useragent", text)).rejects.toThrow("/user/useragent: must be a text");
});

it("has the console name a path that the app never answers, whatever the caller makes of it", async () => {
  const told = new Promise((done) => process.once("unhandledRejection", done));
  vi.spyOn(MethodChannel.prototype, "invoke").mockRejectedValueOnce(new SilenceError("invoke"));
  await expect(bridge.invoke("/a")).rejects.toMatchObject({ code: -1 });
  expect(String(await told)).toContain("/a");
});

describe("answering the host", () => {
  it("calls the path registered last that matches", async () => {
    bridge.register("/shelf/:id", () => new HiBridgeResult({ data: "early" }));
    const remove = bridge.register(
      "/shelf/:bookId",
      ({ params, query }) => new HiBridgeResult({ data: [params, query] }),
    );
    expect(await call("/shelf/5?a=1&a=2&b")).toBe(result(0, null, [{ bookId: "5" }, { a: "2", b: "" }]));
    expect(() => bridge.register("/shelf/:bookId?b=1", vi.fn())).toThrow('Duplicate url "/shelf/:bookId?b=1"');
    expect([remove(), remove()]).toEqual([true, false]);
    expect(await call("/shelf/5")).toBe(result(0, null, "early"));
    expect(await call("/x")).toBe(result(-404, 'Url "/x" not found'));
    expect(await call("/x", "foo")).toBe(result(-405, "Invalid method foo"));
  });

  it("names in the console what nobody knows, without what came with it, and no path that only says no", async () => {
    const warn = vi.spyOn(console, "warn").mockReturnValue();
    bridge.register("/bookshelf/isInShelf", () => new HiBridgeResult({ code: -1, msg: "不在书架" }));
    await call("/bookshelf/isInShelf?bookId=5");
    expect(await call('/x?key="1"&b=2')).toContain("key");
    expect(warn.mock.calls).toEqual([[expect.stringMatching(/Url "\/x" not found$/)]]);
    warn.mockRestore();
  });

  it("tells an event to each listener, also when one leaves or fails meanwhile", async () => {
    const heard: unknown[] = [];
    const failed = new Promise((done) => process.once("unhandledRejection", done));
    const remove = bridge.addListener("login", () => {
      remove();
      throw "late";
    });
    bridge.addListener("login", (...event) => heard.push(event));
    expect(await call("/_event/login?a=1")).toBe(result(0, null));
    expect(await call("/_event/nobody")).toBe(result(0, null));
    expect(heard).toEqual([["login", { a: "1" }]]);
    expect(await failed).toBe("late");
  });
});
