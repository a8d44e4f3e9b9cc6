// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { forgetReader, hearReader, presentReader } from "#core/user/reader.ts";
import { Navigator } from "#toolkit/navigator.ts";
import { NavigatorView } from "#toolkit/navigator_view.tsx";
import type { PageContext } from "#toolkit/page_context.ts";
import { Loading } from "./loading.tsx";
import { Modal } from "./modal.tsx";

let screen: HTMLElement;
let root: Navigator;
let page: Navigator;
let unmount: () => Promise<void>;

const content = (context: PageContext) => (
  <button type="button" onClick={() => context.close("好")}>
    确定
  </button>
);

/** Opens a pop-up and gives what it is closed with, once it is. */
async function open(pop: () => Promise<unknown>) {
  const closed = vi.fn();
  await act(async () => void pop().then(closed));
  return closed;
}

const buttons = () => [...screen.querySelectorAll<HTMLElement>("[class*=dialog] button, [class*=sheet] button")];
const labels = () => buttons().map((button) => button.getAttribute("aria-label") ?? button.textContent);
const tap = (label: string) => act(async () => buttons()[labels().indexOf(label)]!.click());

beforeEach(async () => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  vi.stubGlobal("CSSTransition", class {});
  HTMLElement.prototype.getAnimations = () => [];
  screen = document.body.appendChild(document.createElement("div"));
  root = new Navigator();
  page = new Navigator({ root });
  void root.push({ look: "plain", content: <NavigatorView navigator={page} /> });
  void page.push({ look: "plain", content: <input /> });
  const view = createRoot(screen);
  unmount = () => act(async () => view.unmount());
  await act(async () => view.render(<NavigatorView navigator={root} />));
});
afterEach(async () => {
  await unmount();
  screen.remove();
});

test("a dialog stands on the root, closes by its button only, and gives the focus back", async () => {
  const input = screen.querySelector("input")!;
  input.focus();
  const closed = await open(() => Modal.dialog(content, page.top!.context));
  expect([root.routes.length, page.routes.length]).toEqual([2, 1]);
  expect(labels()).toEqual(["确定", "关闭"]);
  expect(document.activeElement?.getAttribute("role")).toBe("dialog");
  await tap("关闭");
  expect(closed).toHaveBeenCalledWith(undefined);
  expect(document.activeElement).toBe(input);
});

test("a dialog closes with its content's value, by its barrier when wanted, on this page's navigator when wanted", async () => {
  const options = { closeable: false, closeOnTapBackdrop: true, useRootNavigator: false };
  const closed = await open(() => Modal.dialog(content, page.top!.context, options));
  expect([root.routes.length, page.routes.length]).toEqual([1, 2]);
  expect(labels()).toEqual(["关闭", "确定"]);
  await tap("确定");
  expect(closed).toHaveBeenCalledWith("好");
});

test("a dialog's own closing takes the place of the close button's", async () => {
  const onClose = vi.fn();
  await open(() => Modal.dialog(content, page.top!.context, { onClose }));
  await tap("关闭");
  expect(onClose).toHaveBeenCalledWith(root.top!.context);
  expect(root.routes.length).toBe(2);
});

test("an alert shows its text as it is and closes by its buttons only", async () => {
  const closed = await open(() => Modal.alert(content, page.top!.context, "开通失败", { content: "<b>1</b>" }));
  expect(screen.querySelector("[role=dialog]")!.textContent).toBe("开通失败<b>1</b>确定");
  expect(labels()).toEqual(["确定"]);
  await tap("确定");
  expect(closed).toHaveBeenCalledWith("好");
});

test.each([
  { options: {}, canClose: true },
  { options: { closeOnTapBackdrop: false }, canClose: false },
  { options: { closeOnTapBackdrop: false, onCancel: vi.fn() }, canClose: true },
])("a tap above a sheet's content: $options", async ({ options, canClose }) => {
  const closed = await open(() => Modal.bottomSheet(content, page.top!.context, options));
  expect(page.routes.length).toBe(2);
  expect(labels().includes("关闭")).toBe(canClose);
  if (!canClose) return;
  await tap("关闭");
  expect(closed).toHaveBeenCalledWith(undefined);
  if (options.onCancel) expect(options.onCancel).toHaveBeenCalledOnce();
});

test("an action sheet leaves closing to its rows, all but the one that cancels", async () => {
  const onTap = vi.fn();
  const closed = await open(() => Modal.actionSheet(page.top!.context, [{ text: "删除", onTap }], { title: "评论" }));
  expect(labels()).toEqual(["关闭", "删除", "取消"]);
  await tap("删除");
  expect(onTap).toHaveBeenCalledWith(page.top!.context);
  expect(closed).not.toHaveBeenCalled();
  await tap("取消");
  expect(closed).toHaveBeenCalledWith(undefined);
});

test("a pop-up goes with its reader, unless it is for anyone; a guest who logs in on the way goes on with it", async () => {
  const change = (event: string) => act(async () => forgetReader(event));
  const answers = [
    await open(() => Modal.dialog(content, page.top!.context)),
    await open(() => Modal.bottomSheet(content, page.top!.context)),
  ];
  const stays = await open(() => Modal.bottomSheet(content, page.top!.context, { isForAnyone: true }));
  for (const id of ["0", "10001"]) hearReader(id, presentReader()); // the app is slow to tell of the log-in
  await change("login");
  for (const answer of answers) expect(answer).not.toHaveBeenCalled();
  await change("login"); // somebody else, without a log-out
  for (const answer of answers) expect(answer).toHaveBeenCalledWith(undefined);
  expect(stays).not.toHaveBeenCalled();

  const known = await open(() => Modal.alert(content, page.top!.context, "修改昵称"));
  hearReader("10001", presentReader()); // the app is slow to name them
  await change("login");
  expect(known).toHaveBeenCalledWith(undefined);
});

test("loading ends with one hide, with the time-out of the last show, or with its reader", async () => {
  vi.useFakeTimers();
  const isShown = () => page.overlay.views.size > 0;
  await act(async () => Loading.show(page.top!.context));
  await act(async () => vi.advanceTimersByTime(3000));
  await act(async () => Loading.show(page.top!.context));
  await act(async () => vi.advanceTimersByTime(9999));
  expect(isShown()).toBe(true);
  await act(async () => vi.advanceTimersByTime(1));
  expect(isShown()).toBe(false);
  await act(async () => Loading.show(root.top!.context));
  await act(async () => Loading.show(page.top!.context));
  await act(async () => Loading.hide());
  expect([isShown(), root.overlay.views.size, vi.getTimerCount()]).toEqual([false, 0, 0]);
  await act(async () => Loading.show(page.top!.context));
  await act(async () => forgetReader("logout"));
  expect(isShown()).toBe(false); // the next reader does not wait for the request of the one before
  vi.useRealTimers();
});
