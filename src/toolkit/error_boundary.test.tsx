// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { expect, test, vi } from "vitest";
import { ErrorBoundary } from "./error_boundary.tsx";

test("a view that fails says so until it gets something else to show", async () => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  const reported = vi.fn();
  const root = createRoot(document.body, { onCaughtError: reported });
  // The `!` only quiets the type check: undefined has no `trim`, so drawing it throws.
  const View = ({ text }: { text?: string }) => text!.trim();
  const shown = [];
  // Each round makes a new element, so `componentDidUpdate` tries again after a failure: the
  // second undefined fails anew, hence two reports, and the last text replaces the fallback.
  for (const text of ["旧书", undefined, undefined, "新书"]) {
    await act(async () => root.render(<ErrorBoundary fallback={() => "出错啦"}>{<View text={text} />}</ErrorBoundary>));
    shown.push(document.body.textContent);
  }
  expect(shown).toEqual(["旧书", "出错啦", "出错啦", "新书"]);
  expect(reported).toHaveBeenCalledTimes(2);
});
