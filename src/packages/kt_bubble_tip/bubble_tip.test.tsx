// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { expect, test, vi } from "vitest";
import { Navigator } from "#toolkit/navigator.ts";
import { NavigatorView } from "#toolkit/navigator_view.tsx";
import { BubbleTip } from "./bubble_tip.tsx";

test("a bubble that opens by itself waits for a reader who has gone on, and comes once", async () => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  vi.stubGlobal("CSSTransition", class {});
  HTMLElement.prototype.getAnimations = () => [];
  // Must come before the render, which starts the delay's timer; otherwise advancing the time
  // would not reach it.
  vi.useFakeTimers();
  const navigator = new Navigator();
  void navigator.push({ content: <BubbleTip content="可获得粉丝值" showDelay={600} /> });
  const root = createRoot(document.body);
  await act(async () => root.render(<NavigatorView navigator={navigator} />));
  const isOpenAfter = async (time: number) => {
    await act(async () => vi.advanceTimersByTime(time));
    return document.body.textContent.includes("可获得粉丝值");
  };
  const goOn = () => act(async () => void navigator.push({ content: "下页" }));
  const goBack = () => act(async () => void navigator.goBack());

  const seen = [await isOpenAfter(500)];
  await goOn();
  seen.push(await isOpenAfter(1000));
  await goBack();
  // Leaving cleared the timer with 500 of its 600 ms gone, and coming back starts it from zero. So
  // 500 ms still show nothing, and the next 100 open the bubble.
  seen.push(await isOpenAfter(500), await isOpenAfter(100));
  await act(async () => void document.dispatchEvent(new Event("pointerdown")));
  // The closing phase keeps the content mounted for 300 ms; only after that is the text gone.
  await isOpenAfter(300);
  await goOn();
  await goBack();
  // Opening by itself ended the reaction to the page being in front, so this return starts no
  // timer, however long the wait.
  seen.push(await isOpenAfter(1000));
  expect(seen).toEqual([false, false, false, true, false]);
  await act(async () => root.unmount());
});
