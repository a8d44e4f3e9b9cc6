// @vitest-environment happy-dom
import { act } from "react";
import { createRoot, type Root } from "react-dom/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { Navigator } from "#toolkit/navigator.ts";
import { CurrentPage } from "#toolkit/page_context.ts";
import { NETWORK_CHANNEL } from "#wire/connectivity.ts";
import { forgetReader, useOfReader } from "./reader.ts";
import { askAgain } from "./until_answered.ts";

const host = connectTestHost();
const navigator = new Navigator();
const told = vi.fn();
let root: Root;
let ask: ReturnType<typeof vi.fn<() => Promise<string>>>;

let isFresh = false;
const Balance = () => useOfReader(ask, { isFresh, onFailure: told }) ?? "-";
const fail = () => Promise.reject(new Error("no answer"));
const seen = () => [document.body.textContent, ask.mock.calls.length];

beforeEach(async () => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  void navigator.push({ content: null });
  ask = vi.fn(fail);
  root = createRoot(document.body);
  await act(async () =>
    root.render(
      <CurrentPage value={navigator.top!.context}>
        <Balance />
      </CurrentPage>,
    ),
  );
});
afterEach(() => act(async () => root.unmount()));

test("what a page lacks is asked for again with its list, with the network, and on return, until it is known", async () => {
  expect(seen()).toEqual(["-", 1]);
  await act(async () => askAgain());
  expect(seen()).toEqual(["-", 2]);
  await act(() => host.call(NETWORK_CHANNEL, "change", "none"));
  await act(async () => askAgain()); // no use without a network
  expect(seen()).toEqual(["-", 2]);
  await act(() => host.call(NETWORK_CHANNEL, "change", "wifi"));
  expect(seen()).toEqual(["-", 3]);
  void navigator.push({ content: null });
  await act(async () => askAgain()); // nobody sees it: only leaving counts
  expect(seen()).toEqual(["-", 4]);
  ask.mockResolvedValue("36");
  await act(async () => navigator.top!.context.close());
  expect(seen()).toEqual(["36", 5]);
  await act(async () => askAgain());
  expect([seen(), told.mock.calls.length]).toEqual([["36", 5], 1]);
});

test("another try counts for a question that is still on its way, and none for a reader who has left", async () => {
  let giveUp = () => {};
  ask.mockImplementation(() => new Promise((_, fail) => (giveUp = () => fail(new Error("too slow")))));
  await act(async () => askAgain());
  await act(async () => askAgain());
  expect(seen()).toEqual(["-", 2]);
  await act(async () => giveUp());
  expect(seen()).toEqual(["-", 3]);
  const late = giveUp;
  ask.mockResolvedValue("7");
  await act(async () => forgetReader());
  await act(async () => late());
  expect(seen()).toEqual(["7", 4]);
});

test("what can change elsewhere is asked for on each return, and stays as it was where no answer comes", async () => {
  isFresh = true;
  ask.mockResolvedValue("36");
  await act(async () => forgetReader());
  told.mockClear();
  const leaveAndReturn = async () => {
    await act(async () => void navigator.push({ content: null }));
    await act(async () => navigator.top!.context.close());
  };
  ask.mockImplementation(fail);
  await leaveAndReturn();
  expect([document.body.textContent, told.mock.calls.length]).toEqual(["36", 0]);
  ask.mockResolvedValue("20");
  await leaveAndReturn();
  expect(document.body.textContent).toBe("20");
  ask.mockImplementation(fail);
  await act(async () => forgetReader()); // the next reader hears why they see nothing
  expect([document.body.textContent, told.mock.calls.length]).toEqual(["-", 1]);
});
