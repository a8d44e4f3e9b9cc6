// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { expect, test, vi } from "vitest";
import { CropImage } from "./crop_image.tsx";
import { KTImageInfo } from "./image_info.ts";

test("a tap on a picture, or on one that has failed, is none on the card around it", async () => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  const page = document.createElement("div");
  const root = createRoot(page);
  const [openCard, openPicture] = [vi.fn(), vi.fn()];
  const image = new KTImageInfo("small", "large", { width: 1, height: 1 }, false);
  await act(async () =>
    root.render(
      // biome-ignore lint/a11y: as cards are
      <div onClick={openCard}>
        <CropImage image={image} label="图片1" showMore={false} onPress={() => {}} onTap={openPicture} />
      </div>,
    ),
  );
  await act(async () => page.querySelector("button")!.click());
  expect(openPicture).toHaveBeenCalledTimes(1);
  await act(async () => page.querySelector("img")!.dispatchEvent(new Event("error")));
  await act(async () => page.querySelector<HTMLElement>('[aria-label="重新加载"]')!.click());
  expect(page.querySelector("img")).not.toBeNull();
  expect(openCard).not.toHaveBeenCalled();
  await act(async () => root.unmount());
});
