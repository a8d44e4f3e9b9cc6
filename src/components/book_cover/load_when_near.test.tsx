// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { expect, test, vi } from "vitest";
import { loadWhenNear } from "./load_when_near.ts";

vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);

const nextFrame = () => new Promise(requestAnimationFrame);

test("what comes in sight is asked for in its first frame, the rest waits", async () => {
  vi.spyOn(HTMLImageElement.prototype, "getBoundingClientRect").mockImplementation(function (this: HTMLImageElement) {
    return new DOMRect(0, Number(this.alt), 90, 120);
  });
  const page = document.body;
  const tops = [-200, -100, innerHeight - 1, innerHeight];
  await act(async () =>
    createRoot(page).render(tops.map((top) => <img key={top} ref={loadWhenNear} data-src="/new" alt={String(top)} />)),
  );
  await nextFrame();
  expect([...page.querySelectorAll("img")].map((image) => image.hasAttribute("src"))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  vi.restoreAllMocks();
});

test("a picture that was there before comes back at once, and may go again", async () => {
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
