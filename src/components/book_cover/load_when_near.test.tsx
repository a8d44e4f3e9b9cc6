// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { expect, test, vi } from "vitest";
import { loadWhenNear } from "./load_when_near.ts";

test("a picture that was there before comes back at once, and may go again", async () => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  const page = document.createElement("div");
  const root = createRoot(page);
  const show = (isShown: boolean) =>
    act(async () => root.render(isShown && <img ref={loadWhenNear} data-src="/cover" alt="" />));
  await show(true);
  const picture = page.querySelector("img")!;
  expect(picture.src).toBe("");
  picture.src = picture.dataset.src!; // as when it comes near
  picture.dispatchEvent(new Event("load"));
  await show(false);
  await show(true);
  expect(page.querySelector("img")!.getAttribute("src")).toBe("/cover");
  await show(false);
  expect(page.innerHTML).toBe("");
});
