import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { connectTestHost } from "#platform/test_host.ts";
import { SelectedImages } from "./selected_images.ts";

let next = 0;
const pick = vi.fn((_method: string, { maxNum }: { maxNum: number }) =>
  JSON.stringify({ data: Array.from({ length: maxNum }, () => ({ cosUrl: `u${++next}`, fileUrl: `f${next}` })) }),
);
connectTestHost().handle("app.channel", pick);

const reopened = async (type: "postReply" | "postComment", maxNum = 2) => {
  const images = new SelectedImages(type, maxNum);
  await images.restore();
  return images;
};

test("pictures wait for the reader until they are taken away, each kind for its own text", async () => {
  const images = await reopened("postReply");
  await Promise.all([images.add(), images.add()]); // two taps choose once
  expect(images.urls).toEqual(["u1", "u2"]);
  expect([(await reopened("postReply")).urls, (await reopened("postComment")).urls]).toEqual([["u1", "u2"], []]);
  await images.delete(images.images[0]!);
  expect((await reopened("postReply")).urls).toEqual(["u2"]);
  await images.add();
  expect(pick.mock.lastCall?.[1]).toEqual({ maxNum: 1 });
  for (const image of images.images) await images.delete(image);
  expect((await reopened("postReply")).urls).toEqual([]);
});

test("a failed upload leaves what there is, and can be tried again", async () => {
  const images = await reopened("postComment");
  pick.mockImplementationOnce(() => {
    throw new Error("no network");
  });
  await expect(images.add()).rejects.toThrow("no network");
  await images.add();
  expect(images.urls).toHaveLength(2);
});
