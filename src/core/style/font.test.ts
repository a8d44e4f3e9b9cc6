/*
 * Checks which font families get loaded for what the host answers, with the browser's font classes
 * and `fetch` replaced by stubs that record or refuse.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { fontManager } from "./font.ts";

const host = connectTestHost();
const fonts = { fontAvailable: true, HYQiHPath: "/fonts/a.ttf", HYQiHLightPath: "/fonts/b.ttf" };
let loaded: string[];

beforeEach(() => {
  loaded = [];
  vi.stubGlobal("document", { fonts: { add: ({ family }: FontFace) => loaded.push(family) } });
  vi.stubGlobal(
    "FontFace",
    class {
      constructor(readonly family: string) {}
      async load() {}
    },
  );
  // Paths outside /fonts give a 404 rather than a rejection, so the status has to be looked at.
  vi.stubGlobal("fetch", async (path: string) => new Response("", { status: path.startsWith("/fonts") ? 200 : 404 }));
});

// Has to come first: the host is shared by all tests here, and the later ones give it a handler
// for this channel.
test("a host without fonts leaves the phone's own", async () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  await fontManager.readNativeFont();
  expect(warn.mock.calls).toEqual([["NoHandlerError: font.channel"]]);
  expect(loaded).toEqual([]);
});

test.each([
  ["both", {}, ["HYQiH", "HYQiHLight"]],
  ["none that are not available", { fontAvailable: false }, []],
  ["none after one that fails", { HYQiHPath: "/gone.ttf" }, []],
])("loads %s", async (_, change, families) => {
  host.handle("font.channel", () => ({ ...fonts, ...change }));
  await fontManager.readNativeFont();
  expect(loaded).toEqual(families);
});
