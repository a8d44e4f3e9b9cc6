// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Toast } from "#core/modal/toast.tsx";
import { connectTestHost } from "#platform/test_host.ts";
import { NETWORK_CHANNEL } from "#wire/connectivity.ts";
import { LoginWrapper } from "./login_wrapper.tsx";
import { getCurrentUserId, isAuth, isLogin } from "./user.ts";

const sight = vi.hoisted(() => ({ onVisible: () => {}, onInvisible: () => {} }));
vi.mock("#packages/visibility_wrapper/visibility_wrapper.tsx", () => ({
  VisibilityWrapper: ({ children, ...callbacks }: any) => {
    Object.assign(sight, callbacks);
    return children;
  },
}));

const host = connectTestHost();
let asked: unknown[];
let userId: string | null;
host.handle("zq_data", () => userId);
host.handle("com.kostra.hibridge", () => ({ code: 0 }));
host.handle("app.channel", (...call) => {
  asked.push(call.slice(0, 2));
  return true;
});

beforeEach(() => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  asked = [];
});
afterEach(() => vi.restoreAllMocks());

test.each([
  ["123456789012345678", "123456789012345678"],
  ["0", undefined],
  ["-999", undefined],
  ["", undefined],
  [null, undefined],
])("the host's id %j is the reader's %j", async (id, reader) => {
  userId = id;
  expect(await getCurrentUserId()).toBe(reader);
});

test("asks the host about the log-in, and writes nothing without a network", async () => {
  expect(await Promise.all([isLogin(), isLogin()])).toEqual([true, true]); // two quick taps
  await isLogin({ needLogin: false, fromPurchase: true });
  expect(await isAuth()).toBe(true);
  const toast = vi.spyOn(Toast, "show").mockImplementation(() => {});
  await host.call(NETWORK_CHANNEL, "change", "none");
  expect(await isAuth()).toBe(false);
  expect(toast).toHaveBeenCalledWith("网络异常，请检查网络设置");
  expect(asked).toEqual([
    ["login.check", { fromPurchase: "0" }],
    ["login.isLogin", { fromPurchase: "1" }],
    ["login.checkAndBindPhone", undefined],
  ]);
});

test("a page that is not seen hears of the last log-in or log-out when it is seen again", async () => {
  const heard: string[] = [];
  const root = createRoot(document.createElement("div"));
  await act(() =>
    root.render(
      <LoginWrapper onLogin={() => heard.push("login")} onLogout={() => heard.push("logout")}>
        page
      </LoginWrapper>,
    ),
  );
  const tell = (event: string) => host.call("com.kostra.hibridge", "invoke", { url: `/_event/${event}` });
  await tell("login");
  sight.onInvisible();
  await tell("login");
  await tell("logout");
  expect(heard).toEqual(["login"]);
  sight.onVisible();
  sight.onVisible();
  expect(heard).toEqual(["login", "logout"]);
  await act(() => root.unmount());
  await tell("login");
  expect(heard).toHaveLength(2);
});
