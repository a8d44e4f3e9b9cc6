// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { darkTheme, lightTheme } from "./default.ts";
import { ZqTheme } from "./theme.ts";

const host = connectTestHost();
let hostTheme: unknown;
host.handle("theme.channel", () => ({ theme: hostTheme }));

const shown = (name: string) => document.documentElement.style.getPropertyValue(name);
const change = (argument: unknown) => host.call("theme.channel", "theme.changed", argument);

beforeEach(() => {
  vi.stubGlobal("CSS", { registerProperty: vi.fn() });
});
afterEach(() => vi.useRealTimers());

test("the host's theme is worn from the start, the day's when it is none", async () => {
  hostTheme = { ...darkTheme, isDark: undefined };
  await ZqTheme.start();
  expect([ZqTheme.data.isDark, shown("--color1")]).toEqual([false, "#111111"]);
  hostTheme = darkTheme;
  await ZqTheme.start();
  expect([ZqTheme.data.isDark, shown("--color1")]).toEqual([true, "#ffffff"]);
  await ZqTheme.start(lightTheme);
  expect(shown("--color1")).toBe("#111111");
});

test("the host changes the theme; what is none changes nothing", async () => {
  expect(await change({ theme: { color1: "#FFF" } })).toBe(true);
  expect(await change({})).toBe(true);
  await expect(change("dark")).rejects.toThrow("map");
  await expect(change({ theme: "dark" })).rejects.toThrow("map");
  expect(await host.call("theme.channel", "theme.other")).toBe(false);
  expect(shown("--color1")).toBe("#111111");
  expect(await change({ theme: darkTheme })).toBe(true);
  expect(shown("--color1")).toBe("#ffffff");
  await vi.waitFor(() => expect(ZqTheme.data.isDark).toBe(true));
});

test("a theme that comes during a fade is reached when that fade was to end", () => {
  vi.useFakeTimers();
  vi.advanceTimersByTime(3_600_000); // past the fades of before, on a busy machine too
  ZqTheme.themeChanged(lightTheme);
  vi.advanceTimersByTime(100);
  ZqTheme.themeChanged({ ...darkTheme, "tabBar.data.height": 60 });
  expect(document.documentElement.style.transition).toContain("--color1 300ms");
  vi.advanceTimersByTime(99);
  expect(ZqTheme.data.tabBarHeight).toBe(49);
  vi.advanceTimersByTime(1);
  expect(ZqTheme.data.tabBarHeight).toBe(60);
});
