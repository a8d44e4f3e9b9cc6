import { beforeEach, expect, test, vi } from "vitest";
import { HttpError } from "#core/http/client.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import { forgetReader } from "#core/user/reader.ts";
import { authorStore, followAuthor, personStore } from "./authors.ts";

const send = vi.spyOn(dioManager.client, "send");
const request = { baseUrl: "", path: "/follow", query: {} } as never;
const refusal = (code: number) => new HttpError(request, new UnexpectCodeError({ request } as never, code, "不行"));
const known = () =>
  [authorStore.getItem("7"), personStore.getItem("7"), personStore.getItem("30")].map((it) => it?.isFollowed);
beforeEach(forgetReader);

test.each([
  ["done", { data: { code: 0 } }, true],
  ["so already", refusal(-22001), true],
  ["refused", refusal(-1), undefined],
])("a follow that is %s shows wherever the author is seen", async (_, answer, isFollowed) => {
  if (answer instanceof Error) send.mockRejectedValueOnce(answer);
  else send.mockResolvedValueOnce(answer as never);
  await followAuthor("7", true, "30").catch(() => {});
  expect(known()).toEqual(Array(3).fill(isFollowed));
});
