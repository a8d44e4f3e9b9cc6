// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { afterEach, expect, test, vi } from "vitest";
import { Switcher } from "./switcher.tsx";

afterEach(() => void vi.useRealTimers());

test("a hasty second tap does not undo the first", async () => {
  vi.useFakeTimers();
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  const place = document.createElement("div");
  const root = createRoot(place);
  const onTap = vi.fn((isOn: boolean) => act(() => draw(isOn)));
  const draw = (value: boolean) => root.render(<Switcher value={value} onTap={onTap} />);
  await act(async () => draw(false));
  const button = place.querySelector("button")!;
  for (const pause of [200, 100, 0]) {
    button.click();
    await vi.advanceTimersByTimeAsync(pause);
  }
  expect(onTap.mock.calls).toEqual([[true], [false]]);
});
