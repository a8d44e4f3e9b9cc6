import { expect, test, vi } from "vitest";
import { Draft } from "#core/draft/draft.ts";
import { connectTestHost } from "#platform/test_host.ts";
import { SelectedImages } from "./selected_images.ts";

let next = 0;
const pick = vi.fn((_method: string, { maxNum }: { maxNum: number }) =>
  JSON.stringify({ data: Array.from({ length: maxNum }, () => ({ cosUrl: `u${++next}`, fileUrl: `f${next}` })) }),
);
connectTestHost().handle("app.channel", pick);

test("pictures go with the draft until they are taken away; a failed upload leaves what there is", async () => {
  const draft = new Draft();
  const images = new SelectedImages(draft, 2);
  await Promise.all([images.add(), images.add()]); // two taps choose once
  expect(new SelectedImages(draft, 2).urls).toEqual(["u1", "u2"]);
  images.delete(images.images[0]!);
  pick.mockImplementationOnce(() => {
    throw new Error("no network");
  });
  await expect(images.add()).rejects.toThrow("no network");
  expect(images.urls).toEqual(["u2"]);
  await images.add();
  expect(pick.mock.lastCall?.[1]).toEqual({ maxNum: 1 });
});
