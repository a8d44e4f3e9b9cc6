// @vitest-environment happy-dom
import { act, useState } from "react";
import { createRoot } from "react-dom/client";
import { beforeEach, expect, test, vi } from "vitest";
import { Failures } from "./fence.tsx";
import { Navigator } from "./navigator.ts";
import { NavigatorView } from "./navigator_view.tsx";
import { usePopGuard } from "./page_context.ts";

const tell = vi.fn();
const Page = ({ onRetry }: { onRetry: () => void }) => (
  <button type="button" onClick={onRetry}>
    重试
  </button>
);

let navigator: Navigator;
beforeEach(async () => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  // The view's filter names this class, so it has to exist as a global.
  vi.stubGlobal("CSSTransition", class {});
  // With no movements to wait for, the view settles as soon as its promises resolve, not after the
  // timer of LONGEST_MOVEMENT.
  HTMLElement.prototype.getAnimations = () => [];
  navigator = new Navigator();
  // The last page of a navigator can't be removed, so this one lies below whatever a test opens
  // and wants to leave. It also counts in each `routes.length`.
  void navigator.push({ content: "下页" });
  const root = createRoot(document.body, { onCaughtError() {} });
  const view = (
    <Failures value={{ Page, tell }}>
      <NavigatorView navigator={navigator} />
    </Failures>
  );
  await act(async () => root.render(view));
  // Vitest runs the returned function after each test, which frees the body for the next root.
  return () => act(async () => root.unmount());
});

test("going back asks the newest guard first, in whatever order they end", async () => {
  const asked: string[] = [];
  let setMenus!: (menus: string[]) => void;
  function Menu({ name }: { name: string }) {
    usePopGuard(() => {
      asked.push(name);
      // 菜单 refuses to go back, 提示 agrees and so passes the question on to the guard before it.
      return name !== "菜单";
    });
    return name;
  }
  function Page() {
    const [menus, set] = useState<string[]>([]);
    setMenus = set;
    return menus.map((name) => <Menu key={name} name={name} />);
  }
  const left = [];
  await act(async () => void navigator.push({ content: <Page /> }));
  // Round one asks 菜单 and stays at 2 routes. Round two asks 提示, then 菜单, and stays. In round three
  // the older guard has ended before the newer one, 提示 alone agrees, and 1 route is left.
  for (const menus of [["菜单"], ["菜单", "提示"], ["提示"]]) {
    await act(async () => setMenus(menus));
    await act(async () => void navigator.goBack());
    left.push(navigator.routes.length);
  }
  expect(asked).toEqual(["菜单", "提示", "菜单", "提示"]);
  expect(left).toEqual([2, 2, 1]);
});

test("a double tap on the way back goes back once; a quick tap elsewhere counts", async () => {
  for (let page = 0; page < 4; page++)
    void navigator.push({
      content: (
        <button type="button" onClick={() => navigator.goBack()}>
          返回
        </button>
      ),
    });
  await act(() => new Promise((done) => setTimeout(done, 300))); // what has only just opened takes no taps
  const tap = (clientX: number) =>
    act(async () => {
      const buttons = document.querySelectorAll("button");
      // The bottom page has no button, so button i belongs to route i + 1 and `length - 2` is the
      // one on top. The detail of 1 marks a tap, as the view lets clicks without one pass as keys.
      buttons[navigator.routes.length - 2]!.dispatchEvent(
        new MouseEvent("click", { bubbles: true, detail: 1, clientX }),
      );
    });
  const left = [];
  // From 5 routes the tap at 20 leaves 4. The one at 22 is 2 pixels away, within FINGERTIP, and
  // comes right after a route has left, so it is dropped. The one at 200 is elsewhere and leaves
  // 3.
  for (const x of [20, 22, 200]) {
    await tap(x);
    left.push(navigator.routes.length);
  }
  expect(left).toEqual([4, 4, 3]);
});

test("a sheet that has just come up takes no second tap on the spot of the first", async () => {
  const pay = vi.fn();
  const button = (name: string, onClick: () => void) => (
    <button type="button" onClick={onClick}>
      {name}
    </button>
  );
  const openSheet = () => void navigator.push({ content: button("付款", pay), look: "sheet" });
  await act(async () => void navigator.push({ content: button("购买", openSheet) }));
  await act(() => new Promise((done) => setTimeout(done, 300)));
  const tap = (clientX: number) =>
    act(async () => {
      const top = [...document.querySelectorAll("button")].at(-1)!;
      top.dispatchEvent(new MouseEvent("click", { bubbles: true, detail: 1, clientX }));
    });
  const paid = [];
  // The first tap opens the sheet. The second falls 2 pixels beside it within UNSEEN and never
  // reaches the button; the third, 178 pixels away, pays although the sheet is just as new.
  for (const x of [20, 22, 200]) {
    await tap(x);
    paid.push(pay.mock.calls.length);
  }
  expect(paid).toEqual([0, 0, 1]);
});

test("what can't be drawn costs only itself: a page can be tried again, anything over it goes away", async () => {
  let isBroken = true;
  const Fragile = () => {
    if (isBroken) throw new Error("broken");
    return "好";
  };
  const closed = vi.fn();
  await act(async () => {
    void navigator.push({ content: <Fragile /> });
    void navigator.push({ content: <Fragile />, look: "sheet" }).then(closed);
    navigator.overlay.insert(<Fragile />);
  });
  // The two routes are the bottom page and the broken one, which keeps its place with a retry
  // button. The sheet has closed itself through `GoneAway`, which also told once.
  expect([navigator.routes.length, navigator.overlay.views.size, tell.mock.calls.length]).toEqual([2, 0, 1]);
  expect(closed).toHaveBeenCalledOnce();
  expect(document.body.textContent).toBe("下页重试");
  // Must come before the click: a retry only resets the boundary and draws the same element again,
  // so `Fragile` has to find the new value by itself.
  isBroken = false;
  await act(async () => document.querySelector("button")!.click());
  expect(document.body.textContent).toBe("下页好");
});

test("the pop-ups on a bottom page go with it, when another page lies over them", async () => {
  const navigator = new Navigator();
  const closed = vi.fn();
  void navigator.push({ name: "form", content: null });
  const { context } = navigator.top!;
  void navigator.push({ name: "sheet", look: "sheet", content: null }).then(closed);
  context.close();
  expect(navigator.routes.length).toBe(2); // nothing else would be left
  // Now `form` is no longer the last page and may go. The sheet lay between it and `next`, so it
  // becomes an orphan and is completed too.
  void navigator.push({ name: "next", content: null });
  context.close();
  expect(navigator.routes.map(({ name }) => name)).toEqual(["next"]);
  // The promise's callback runs only after the current code, so the call can't be expected at
  // once.
  await vi.waitFor(() => expect(closed).toHaveBeenCalledOnce());
});

test("a page is in front until something opens over it, also on the root, and in sight until that is a page", () => {
  const container = { address: "A", isInFront: true };
  const root = new Navigator();
  void root.push({ content: null });
  const inner = new Navigator({ root, container });
  void inner.push({ content: null });
  const { context } = inner.top!;
  const isInFront = [context.isInFront];
  for (const place of [inner, root]) {
    void place.push({ content: null, look: "dialog" });
    isInFront.push(context.isInFront);
    // Changes nothing: the page is the last one in `inner`, in both rounds, so `remove` refuses
    // it. The next line closes the dialog instead.
    context.close();
    place.top!.context.close();
    isInFront.push(context.isInFront);
  }
  container.isInFront = false;
  isInFront.push(context.isInFront);
  expect(isInFront).toEqual([true, false, true, false, true, false]);

  container.isInFront = true;
  // The dialog stays open when the page is pushed, so the second answer is for a page with both on
  // it; only the pushed one covers it.
  const isInSight = (["dialog", "push"] as const).map((look) => {
    void inner.push({ content: null, look });
    return context.isInSight;
  });
  expect(isInSight).toEqual([true, false]);
});
