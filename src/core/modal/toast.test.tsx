// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Navigator } from "#toolkit/navigator.ts";
import { NavigatorView } from "#toolkit/navigator_view.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { Toast, ZqToast } from "./toast.tsx";

const page = document.createElement("div");
let navigator: Navigator;
const texts = () => [...page.querySelectorAll("[role=alert]")].map((toast) => toast.textContent);
const show = (...args: Parameters<typeof Toast.show>) => act(async () => Toast.show(...args));
const pass = (time: number) => act(async () => void vi.advanceTimersByTime(time));

beforeEach(async () => {
  vi.useFakeTimers();
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  HTMLElement.prototype.showPopover = () => {};
  document.body.append(page);
  navigator = new Navigator();
  void navigator.push({ look: "plain", content: null });
  const root = createRoot(page, { onCaughtError() {} });
  await act(async () =>
    root.render(
      <ZqToast>
        <section>
          <NavigatorView navigator={navigator} />
        </section>
      </ZqToast>,
    ),
  );
  return () => act(async () => root.unmount());
});
afterEach(() => void vi.useRealTimers());

test("stays for its time, then fades and goes", async () => {
  await show("已加入书架", { delay: 10 });
  await pass(4999);
  expect(page.querySelector("[data-dismissed]")).toBeNull();
  await pass(1);
  expect(page.querySelector("[data-dismissed]")).not.toBeNull();
  await pass(250);
  expect(texts()).toEqual([]);
});

test("a new toast takes the place of the one that shows", async () => {
  await show("一");
  await pass(100);
  await show("二");
  expect(texts()).toEqual(["一", "二"]);
  await pass(250);
  expect(texts()).toEqual(["二"]);
  await pass(1249);
  expect(page.querySelector("[data-dismissed]")).toBeNull();
  await pass(251);
  expect(texts()).toEqual([]);
});

test("lies over the whole application, or with the page whose context it is given", async () => {
  await show("各处");
  expect(page.querySelector("section [role=alert]")).toBeNull();
  await show("本页", { context: navigator.top!.context });
  expect(page.querySelector("section [role=alert]")?.textContent).toBe("本页");
});

test("one that can't be drawn says so in its place", async () => {
  const Broken = () => {
    throw new Error("broken");
  };
  await act(async () => Toast.showCustom(<Broken />));
  expect(texts()).toEqual(["出错啦，请重试"]);
});

test("one with a view of its own closes just itself", async () => {
  const Closing = () => {
    const { close } = usePageContext();
    return <button type="button" onClick={() => close()} />;
  };
  await act(async () => Toast.showCustom(<Closing />, { context: navigator.top!.context }));
  await act(async () => page.querySelector("button")!.click());
  await pass(250);
  expect([texts(), navigator.routes.length]).toEqual([[], 1]);
});

test("shows markup as text", async () => {
  await show("<b>粗</b>");
  expect(texts()).toContain("<b>粗</b>");
});
