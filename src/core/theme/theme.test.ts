// @vitest-environment happy-dom
import { expect, test, vi } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { darkTheme, lightTheme } from "./default.ts";
import { ZqTheme } from "./theme.ts";

/**
 * The host and `ZqTheme` are shared by both tests, so the second begins with the light theme that
 * the first leaves.
 */
const host = connectTestHost();
let hostTheme: unknown;
// Reads `hostTheme` at each question, so a test sets it before it calls `start`.
host.handle("theme.channel", () => ({ theme: hostTheme }));

const shown = (name: string) => document.documentElement.style.getPropertyValue(name);
const change = (argument: unknown) => host.call("theme.channel", "theme.changed", argument);

test("the host's theme is worn from the start, the day's when it is none", async () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  // Without `isDark` the map is refused with a warning, and the fallback that `start` has already
  // shown stays.
  hostTheme = { ...darkTheme, isDark: undefined };
  await ZqTheme.start();
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('"isDark" is missing'));
  warn.mockRestore();
  expect([ZqTheme.data.isDark, shown("--color1")]).toEqual([false, "#111111"]);
  hostTheme = darkTheme;
  await ZqTheme.start();
  expect([ZqTheme.data.isDark, shown("--color1")]).toEqual([true, "#ffffff"]);
  // The host would still answer with the dark theme; a theme that is handed over is worn without
  // asking.
  await ZqTheme.start(lightTheme);
  expect(shown("--color1")).toBe("#111111");
});

test("the host changes the theme; what is none changes nothing", async () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  // True means that the method is known, not that the theme was worn: this one lacks `isDark` and
  // only warns.
  expect(await change({ theme: { color1: "#FFF" } })).toBe(true);
  expect(await change({})).toBe(true);
  expect(warn.mock.calls).toEqual([[expect.stringContaining("is missing")], [expect.stringContaining("no theme")]]);
  await expect(change("dark")).rejects.toThrow("map");
  await expect(change({ theme: "dark" })).rejects.toThrow("map");
  expect(await host.call("theme.channel", "theme.other")).toBe(false);
  expect(shown("--color1")).toBe("#111111");
  // An accepted change makes later calls of `start` keep it, so a test that expects `start` to
  // wear a theme must run before this.
  expect(await change({ theme: darkTheme })).toBe(true);
  expect([ZqTheme.data.isDark, shown("--color1")]).toEqual([true, "#ffffff"]);
});
