import { beforeEach, expect, test, vi } from "vitest";
import { api as keyboard } from "#components/keyboard/api.ts";
import { Draft } from "#core/draft/draft.ts";
import { type HttpAnswer, HttpError, type HttpRequest } from "#core/http/client.ts";
import { UnexpectCodeError } from "#core/http/error.ts";
import type { SelectedDecorate } from "#core/modal/input_sheet_controller.ts";
import { Modal } from "#core/modal/modal.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { Navigator } from "#toolkit/navigator.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { writeComment } from "./write_comment.ts";

const told = vi.spyOn(Toast, "show").mockImplementation((() => {}) as never);
const decorated = vi.spyOn(keyboard, "wear").mockResolvedValue({} as never);
const send = vi.fn();
const draft = new Draft();
const page = { isOnTop: true } as PageContext;
beforeEach(() => vi.clearAllMocks());

/** The reader taps 发表, and leaves the sheet at once. */
const publishIn = (text: string, decorate?: SelectedDecorate) =>
  vi.spyOn(Modal, "inputSheet").mockImplementation(async (_, sheet) => {
    sheet.publishing = Promise.resolve(sheet.fields.onSubmit(text, { decorate }));
  });

async function write(
  text: string,
  { leastWords, decorate }: { leastWords?: number; decorate?: SelectedDecorate } = {},
) {
  publishIn(text, decorate);
  const fields = { draft, title: "", placeholder: "", minLength: 1, maxLength: 150, success: "发表成功" };
  const { published } = writeComment(page, { ...fields, leastWords, send });
  return [await published, told.mock.calls.at(-1)?.[0]];
}

const SMILE = "[emoji=1f600]";

test.each([
  [`${SMILE}${SMILE}`, undefined, "请至少输入一个非表情字符"],
  [`好看吗${SMILE}${SMILE}`, 5, "不能少于5个字哦"],
  [`好看吗${SMILE}${SMILE}`, undefined, "发表成功"],
])("%s with at least %s words: %s", async (text, leastWords, message) => {
  const isPublished = message === "发表成功";
  expect(await write(text, { leastWords })).toEqual([isPublished, message]);
  expect(send).toHaveBeenCalledTimes(Number(isPublished));
});

test.each([
  [1, "7"],
  [0, undefined],
] as const)(
  "a background that is put on (%i) goes with the comment, and the choice is kept",
  async (operationType, bgcId) => {
    await write("好", { decorate: { id: "7", operationType } });
    expect(send).toHaveBeenCalledWith(expect.objectContaining({ bgcId }));
    expect(decorated).toHaveBeenCalledWith("7", 4, operationType);
  },
);

test.each([
  [-23018, "", "内容含敏感词，审核中"],
  [-1, "", "发表失败，请稍后再试"],
  [-1, "歇一会儿吧", "歇一会儿吧"],
])("refused with %i and “%s”: %s", async (code, msg, message) => {
  const request = { baseUrl: "https://api", path: "/x", query: {} } as HttpRequest;
  const refusal = new UnexpectCodeError({ request } as HttpAnswer, code, msg);
  send.mockRejectedValueOnce(new HttpError(request, refusal));
  expect(await write("好")).toEqual([false, message]);
  expect(decorated).not.toHaveBeenCalled();
});

test("a sheet that closes before the answer says so at once", async () => {
  let answer = () => {};
  send.mockReturnValueOnce(new Promise<void>((done) => (answer = done)));
  publishIn("好");
  const fields = { draft, title: "", placeholder: "", minLength: 1, maxLength: 150, success: "", send };
  const { closed, published } = writeComment(page, fields);
  expect(await closed).toBe(undefined);
  answer();
  expect(await published).toBe(true);
});

test("two quick taps open one sheet, and none opens over what the reader has gone on to", async () => {
  vi.stubGlobal("document", { activeElement: null });
  const navigator = new Navigator();
  void navigator.push({ content: null });
  const { context } = navigator.top!;
  const open = ({ navigator }: PageContext) => navigator.push({ content: null });
  const opened = vi
    .spyOn(Modal, "inputSheet")
    .mockReset()
    .mockImplementation(open as never);
  const fields = { draft, title: "", placeholder: "", minLength: 1, maxLength: 150, success: "", send };
  const first = writeComment(context, fields);
  expect(await writeComment(context, fields).published).toBe(false);
  navigator.top!.context.close();
  await first.closed;
  void writeComment(context, fields);
  expect(opened).toHaveBeenCalledTimes(2);
});
