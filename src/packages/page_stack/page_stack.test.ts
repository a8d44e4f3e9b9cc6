/*
 * Drives a page stack through the commands a host sends and checks both the answers and what the
 * host is told in return. Each test gets a new stack, which `stackExchange` serves from then on,
 * while the host connection and the `told` list last for the whole run. Messages to the host
 * arrive later than the call that causes them, so expectations on `told` are mostly polled, and
 * their exact order and number matter.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { Navigator } from "#toolkit/navigator.ts";
import { OverlayStandIn } from "./overlay_stand_in.ts";
import { PageStack } from "./page_stack.ts";
import { addressOf, urlOf } from "./page_string.ts";
import { stackExchange } from "./stack_exchange.ts";

vi.stubGlobal("document", { activeElement: null });

const host = connectTestHost();
const told: [method: string, data: any][] = [];
host.handle("page_stack", (method, data) => void told.push([method, data]));

const command = (method: string, query?: object) => host.call("page_stack", method, { query });
/**
 * The first page named is also the one in front.
 */
const setPages = (...pages: string[]) => command("setPages", { pages, current: pages[0] });

let stack: PageStack;
beforeEach(() => {
  const page = (name?: string) => ({ name, content: null });
  stack = new PageStack(new Navigator(), {
    // No route for "/unknown" makes the stack fall back to `unknownPage`.
    routeBuilder: (url) => (url === "/unknown" ? undefined : page(url)),
    unknownPage: () => page("nothing here"),
    observersBuilder: () => [],
  });
  stackExchange.serve(stack);
  // Emptied in place, since the host's handler keeps pushing to this same array.
  told.length = 0;
});

// The address may follow a second question mark, and the URL then keeps its own query. Of two
// addresses the first counts, and without one there is no URL either.
it.each([
  ["/search?q=a?addr=A1", "A1", "/search?q=a"],
  ["x?y=1&addr=B&addr=C", "B", "x"],
  ["/_main", undefined, undefined],
])("the page string %s", (page, address, url) => {
  expect([addressOf(page), urlOf(page)]).toEqual([address, url]);
});

describe("the host's page list", () => {
  it("keeps the pages of containers that stay, whatever their order", async () => {
    await setPages("/a?addr=A", "/b?addr=B");
    void stack.containers.get("B")!.navigator.push({ name: "/search", content: null });
    // B stays, so its new path "/other" is ignored and its pushed page survives; naming it twice
    // opens nothing more. Containers that stay come before new ones, which gives B, C although the
    // host lists C first.
    await setPages("/c?addr=C", "/other?addr=B", "/other?addr=B");
    expect([...stack.containers.keys()]).toEqual(["B", "C"]);
    expect(stack.front).toBe("C");
    expect(await command("pageHistory", { current: "/b?addr=B" })).toEqual(["/b", "/search"]);
    expect(await command("pageExists", { addr: "A" })).toEqual({ exist: false });
    expect(await command("pageHistory", { current: "/a?addr=A" })).toEqual([]);
  });

  it("shows a page of its own for an unknown one, and refuses aloud what is no list", async () => {
    const warn = vi.spyOn(console, "warn").mockReturnValue();
    await setPages("/unknown?addr=A");
    expect(stack.containers.get("A")!.navigator.top!.name).toBe("nothing here");
    await expect(command("setPages", { pages: "/a?addr=A", current: "" })).rejects.toThrow("pages must be a list");
    await expect(host.call("page_stack", "pageExists")).rejects.toThrow("must be a map");
    expect(warn.mock.calls.join()).toMatch(/setPages" has failed.*pageExists" has failed/);
    warn.mockRestore();
    // The refused list has changed nothing: the container from before is still there.
    expect(stack.containers.size).toBe(1);
  });

  it("shows the last page when the host names none in front", async () => {
    // C is not among the pages, so the last of them, B, comes to the front. With an empty list no
    // address is left, and the front becomes an empty string.
    await command("setPages", { pages: ["/a?addr=A", "/b?addr=B"], current: "/c?addr=C" });
    expect(stack.front).toBe("B");
    await command("setPages", { pages: [], current: "" });
    expect([stack.front, stack.containers.size, stack.isSeeThrough]).toEqual(["", 0, true]);
  });

  it("configures a container also before it exists", async () => {
    const info = { left: 0, top: 1, right: 0, bottom: 2 };
    // The insets are kept under the whole page string, so the page opened next must be named
    // exactly alike to receive them. Such a container also reports its back-swipe state, 10 ms
    // after it is created.
    await command("containerInfoUpdate", { target: "/a?addr=A", info });
    await setPages("/a?addr=A");
    expect(stack.containers.get("A")!.info).toEqual(info);
    await vi.waitFor(() => expect(told).toEqual([["enablePanNavigation", { addr: "A", enable: true }]]));
  });
});

it("when the host closes a container, whoever waits for something opened there hears that it has gone", async () => {
  await setPages("/a?addr=A", "/b?addr=B");
  const { navigator } = stack.containers.get("B")!;
  const opener = navigator.top!.context;
  // A root navigator counts as covering the containers only from its second route on, so this one
  // is the ground on which the dialog lies.
  void stack.root.push({ content: null });
  const popups = [
    navigator.push({ content: null, look: "sheet" }),
    stack.root.push({ content: null, look: "dialog", opener }),
  ];
  // Dropping B ends its navigator, which settles the sheet. The dialog lives in the root
  // navigator, but its opener is a page of B, so it has to go too; only the root's first route
  // remains.
  await setPages("/a?addr=A");
  expect(await Promise.all(popups)).toEqual([undefined, undefined]);
  expect([opener.isGone, stack.root.routes.length]).toEqual([true, 1]);
});

it("the host's back closes a dialog over all containers first, and cannot swipe one away below it", async () => {
  await setPages("/a?addr=A");
  void stack.root.push({ content: null });
  void stack.root.push({ content: null, look: "dialog" });
  // Makes the container in front report once more, which is the second "A false" below.
  await command("resetPanGesture");
  expect(await command("popPage")).toEqual({ result: true });
  expect([stack.root.routes.length, stack.containers.get("A")!.navigator.routes.length]).toEqual([1, 1]);
  expect(await command("popPage")).toEqual({ result: false });
  void stack.root.push({ content: null, look: "dialog" });
  // Changing the front under an open dialog concerns two containers: A is no longer the covered
  // one and gets its swipe back, and B loses its own until the dialog closes.
  await setPages("/b?addr=B", "/a?addr=A");
  await command("popPage");
  const states = () => told.map(([, { addr, enable }]) => `${addr} ${enable}`);
  const first = ["A false", "A false", "A true"];
  await vi.waitFor(() => expect(states()).toEqual([...first, "A false", "A true", "B false", "B true"]));
});

it("the host's back closes pages but never the first, and its swipe waits until only that is left", async () => {
  await setPages("/a?addr=A");
  const { navigator } = stack.containers.get("A")!;
  void navigator.push({ content: null, look: "dialog" });
  expect(await command("popPage")).toEqual({ result: true });
  // Only the first page is left, so nothing closes and the false leaves the going back to the
  // host. No third message follows either.
  expect(await command("popPage")).toEqual({ result: false });
  expect(navigator.routes.length).toBe(1);
  await vi.waitFor(() =>
    expect(told).toEqual([
      ["enablePanNavigation", { addr: "A", enable: false }],
      ["enablePanNavigation", { addr: "A", enable: true }],
    ]),
  );
});

it("the host knows what is left when a covered sheet closes itself or a page takes another's place", async () => {
  await setPages("/a?addr=A");
  const { navigator } = stack.containers.get("A")!;
  void navigator.push({ content: null, look: "sheet" });
  // Held now, because the next push covers the sheet and it must later be removed from below the
  // top.
  const sheet = navigator.top!;
  void navigator.push({ name: "/b", content: null });
  void navigator.replace({ name: "/c", content: null });
  navigator.remove(sheet);
  expect(await command("pageHistory", { current: "/a?addr=A" })).toEqual(["/a", "/c"]);
  navigator.goBack();
  await vi.waitFor(() => expect(told.at(-1)).toEqual(["enablePanNavigation", { addr: "A", enable: true }]));
  // Were the removed sheet or the replaced page still counted, the container would not pass for
  // being at its root and the answer would be true.
  expect(await command("popPage")).toEqual({ result: false });
});

describe("the host's overlays of a page", () => {
  const shown: unknown[] = [];
  const overlays = () => told.filter(([method]) => method === "configOverlays").map(([, data]) => data.configs);
  const hidden = { hidden: 1, alpha: 0, animation: 1 };
  const visible = { hidden: 0, alpha: 1, animation: 1 };
  const answers: Record<string, unknown> = {
    overlayNames: ["main-tabBar", "main-other"],
    currentOverlayTexture: new Uint8Array([7]),
  };

  beforeEach(async () => {
    shown.length = 0;
    // Takes the place of the plain recorder, as the overlay code needs answers to its questions.
    host.handle("page_stack", (method, data) => {
      told.push([method, data]);
      return answers[method];
    });
    await setPages("/a?addr=A");
    const { navigator, observer } = stack.containers.get("A")!;
    // Awaited so that the hiding is registered and the picture taken before a test pushes a page.
    await new OverlayStandIn(observer, ["tabBar"], (picture) => shown.push(picture)).follow(navigator.top!);
  });

  it("leave with it under the first page pushed, and return with it", async () => {
    const { navigator } = stack.containers.get("A")!;
    void navigator.push({ content: null });
    void navigator.push({ content: null });
    // Two pushes hide once: the second covers a page whose overlays have already left. The order
    // goes out 100 ms after the picture is shown, whereas the return is sent without delay.
    await vi.waitFor(() => expect(overlays()).toEqual([{ "main-tabBar": hidden }]));
    navigator.goBack();
    navigator.goBack();
    await vi.waitFor(() => expect(overlays()).toEqual([{ "main-tabBar": hidden }, { "main-tabBar": visible }]));
    expect(shown).toEqual([new Uint8Array([7]), null]);
  });

  it("stay when the pushed page closes at once", async () => {
    const { navigator } = stack.containers.get("A")!;
    void navigator.push({ content: null });
    navigator.goBack();
    // Longer than the 100 ms delay before hiding. Going back cancels that timer, so a hiding that
    // still came through would show up here.
    await new Promise((done) => setTimeout(done, 150));
    expect(overlays()).toEqual([{ "main-tabBar": visible }]);
    expect(shown.at(-1)).toBeNull();
  });
});

it("an event reaches the listeners of its container", async () => {
  await setPages("/a?addr=A", "/b?addr=B");
  const listener = vi.fn();
  const end = stack.containers.get("B")!.onPageEvent("refresh", listener);
  // B is not in front and gets the event all the same, as the address alone decides. The listener
  // is given just the query, and after `end` the same event no longer reaches it.
  const event = { addr: "?addr=B", event: "refresh", query: { x: 1 } };
  await command("pageEvent", event);
  end();
  await command("pageEvent", event);
  expect(listener.mock.calls).toEqual([[{ x: 1 }]]);
});
