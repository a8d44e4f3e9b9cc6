// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { beforeEach, expect, test, vi } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { FollowButton } from "./follow_button.tsx";

const host = connectTestHost();
let isLoggedIn: boolean;
const askLogin = vi.fn(() => isLoggedIn);
host.handle("app.channel", askLogin);

const page = document.createElement("div");
const root = createRoot(page);
const onChange = vi.fn();
const show = (isFollowed: boolean, canUnfollow = true) =>
  act(async () => root.render(<FollowButton isFollowed={isFollowed} canUnfollow={canUnfollow} onChange={onChange} />));

async function tap() {
  const answers = askLogin.mock.results.length;
  await act(async () => page.querySelector("button")!.click());
  await vi.waitFor(() => expect(askLogin.mock.results.length).toBeGreaterThan(answers));
  await act(() => new Promise((done) => setTimeout(done, 20)));
}

beforeEach(() => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  vi.clearAllMocks();
  isLoggedIn = true;
});

test("a reader who is logged in follows, and the owner's word counts", async () => {
  await show(false);
  await tap();
  expect(onChange.mock.calls).toEqual([[true]]);
  expect(page.textContent).toBe("已关注");
  await show(true);
  await show(false);
  expect(page.textContent).toBe("关注");
});

test("nothing changes for a guest, or where following cannot be undone", async () => {
  isLoggedIn = false;
  await tap();
  await show(true, false);
  await act(async () => page.querySelector("button")!.click());
  expect(onChange).not.toHaveBeenCalled();
  expect(askLogin).toHaveBeenCalledTimes(1);
});

test("a hasty second tap does not take back what the first has done", async () => {
  const click = () => new MouseEvent("click", { bubbles: true, detail: 1 }); // a key's has no detail
  const tap = () => act(async () => void page.querySelector("button")!.dispatchEvent(click()));
  await act(async () => root.render(null));
  await show(false);
  await tap();
  await vi.waitFor(() => expect(page.textContent).toBe("已关注"));
  await tap();
  await act(() => new Promise((done) => setTimeout(done, 20)));
  expect([page.textContent, onChange.mock.calls]).toEqual(["已关注", [[true]]]);
});
