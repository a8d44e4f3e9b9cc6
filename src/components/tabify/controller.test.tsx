// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { expect, test, vi } from "vitest";
import type { TabController } from "#toolkit/tab_controller.ts";
import { useTabifyController } from "./controller.ts";

test("the newest tab that the page asks for counts, also on the way to another, and no tap is taken back", async () => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  const root = createRoot(document.createElement("div"));
  const onChange = vi.fn();
  let controller!: TabController;
  function Tabs({ index }: { index: number }) {
    controller = useTabifyController(["a", "b", "c", "d"], { index, onChange });
    controller.slideTo = () => {}; // the pages are on their way until `settleAt`
    return null;
  }
  const ask = (index: number) => act(async () => root.render(<Tabs index={index} />));
  await ask(0);
  await ask(2);
  await ask(1);
  expect(controller.index).toBe(1);
  act(() => controller.settleAt(1));
  expect(onChange.mock.calls).toEqual([[1]]);

  act(() => controller.animateTo(3)); // a tap
  await ask(1);
  expect(controller.index).toBe(3);
  await act(async () => root.unmount());
});
