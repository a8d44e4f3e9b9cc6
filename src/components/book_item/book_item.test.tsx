// @vitest-environment happy-dom
import { act, type ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { beforeEach, expect, test, vi } from "vitest";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { Application } from "#core/application.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { forgetReader } from "#core/user/reader.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { ReportableNode } from "#packages/reportable/reportable_node.ts";
import { CurrentPage, type PageContext } from "#toolkit/page_context.ts";
import { api } from "./api.ts";
import { Book } from "./book.ts";
import { BookFields } from "./book_fields.ts";
import { BookSale } from "./book_sale.ts";
import { BuyDialog } from "./buy_dialog.tsx";
import { type BookController, DefaultBookController } from "./controller.ts";
import { LeftToRightBookItem } from "./left_to_right_book_item.tsx";
import { bookData, ReportableBooks, reportingController } from "./reportable.tsx";

const context = { close() {} } as unknown as PageContext;
const page = document.createElement("div");
const root = createRoot(page);
const show = (view: ReactNode) => act(async () => root.render(<CurrentPage value={context}>{view}</CurrentPage>));
const tapButton = () => act(async () => page.querySelector("button")!.click());
beforeEach(() => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  act(forgetReader);
});

const record = {
  bookId: "7",
  bookName: "长夜",
  authorName: "阿柚",
  desc: "灯笼灭了。",
  bookStatusStr: "连载",
  wordsCntStr: "12万",
  lastUpdateTimeStr: "昨天",
  tag: ["古风", "悬疑", "先婚后爱", "重生"],
  rankNum: 4,
  intelliRecomInfoStr: "a&b c",
};

test.each([
  ["authorName,bookStatus,wordsCount", {}, "长夜灯笼灭了。阿柚连载12万字古风 悬疑 先婚后爱"],
  ["wordsCount,lastUpdateTime", { status: 1 }, "长夜该书已下架12万字古风 悬疑 先婚后爱 重生"],
  ["outlineTags,lastUpdateTime,vipTime", {}, "长夜灯笼灭了。昨天更新古风悬疑先婚后爱重生"],
  ["bookStatus,addBookshelf", {}, "长夜灯笼灭了。连载加书架"],
  ["reason,bookStatus,addBookshelf", { reason: "你常看悬疑" }, "你常看悬疑长夜灯笼灭了。连载加书架"],
  ["rankTag,reason,addBookshelf", {}, "根据您的喜好推荐TOP\n4长夜灯笼灭了。加书架"],
])("a book in a list shows %s", async (names, more, text) => {
  await show(
    <LeftToRightBookItem book={Book.fromJson({ ...record, ...more })} fields={BookFields.fromString(names)} />,
  );
  expect(page.textContent).toBe(text);
});

test.each([
  [{ rankNum: 0 }, ""],
  [{ rankNum: 99 }, "TOP\n99"],
  [{ rankNum: 100 }, "TOP\n99+"],
  [{ rankNum: 100, rankName: "畅销榜" }, "畅销榜100"],
  [{ rankNum: 1, rankName: "畅销榜", width: 81 }, "畅销榜TOP1"],
  [{ rankNum: 1, tag: "推荐" }, "推荐"],
  [{ rankNum: 1, tag: "推荐", isTop: true }, ""],
])("a cover bears one mark: %j", async (marks, text) => {
  await show(<BookCover bookId="7" width={80} {...marks} />);
  expect(page.textContent).toBe(text);
});

test.each([
  ["plain", (item: ReactNode) => item],
  ["reported", (item: ReactNode) => <ReportableBooks>{item}</ReportableBooks>],
])("a %s item opens its book wherever it is tapped, and by a key on its name", async (_, wrap) => {
  const navigateTo = vi.fn();
  Application.router = { navigateTo } as never;
  await show(wrap(<LeftToRightBookItem book={Book.fromJson(record)} />));
  page.querySelector("img")!.click();
  const name = page.querySelector("[role=link]")!;
  expect(name.textContent).toBe("长夜");
  name.dispatchEvent(new KeyboardEvent("keydown", { key: "Enter", bubbles: true }));
  expect(navigateTo.mock.calls).toEqual(Array(2).fill([context, "/book/7?recommandStr=a&b%20c"]));
});

test("a book is on the shelf at once wherever it shows, and off it again when that failed", async () => {
  const answers = [
    Promise.resolve(new HiBridgeResult({ code: -1 })),
    Promise.resolve(new HiBridgeResult({ code: 10001 })),
  ];
  const onRead = vi.fn();
  const onAddBookshelf = vi.fn(() => answers.shift());
  const book = Book.fromJson(record);
  const texts: string[] = [];
  const seen = () => texts.push(Array.from(page.querySelectorAll("button"), (button) => button.textContent).join());
  await show(
    <DefaultBookController value={{ onAddBookshelf, onRead }}>
      <LeftToRightBookItem book={book} fields={{ addBookshelf: true }} />
      <LeftToRightBookItem book={Book.fromJson(record)} fields={{ addBookshelf: true }} />
    </DefaultBookController>,
  );
  act(() => page.querySelector("button")!.click());
  seen();
  await act(async () => {});
  seen();
  await tapButton();
  seen();
  expect(texts).toEqual(["阅读,阅读", "加书架,加书架", "阅读,阅读"]);
  await tapButton();
  expect(onAddBookshelf).toHaveBeenCalledTimes(2);
  expect(onRead).toHaveBeenCalledWith(context, book);
});

test("what is done with a book is reported after it is done, under the data given", () => {
  const reported: unknown[] = [];
  const done = (name: string) => () => void reported.push(name);
  const book = Object.assign(Book.fromJson({ ...record, blockId: "b" }), { hasBookshelfState: true });
  const node = new ReportableNode(undefined, {
    visibleFraction: 0,
    mergeData: (above, own) => ({ ...above, ...own }),
    visibleReporter: () => {},
    tapReporter: ({ uiname, rankid, extend1 }) => reported.push([uiname, rankid, extend1].filter(Boolean).join(" ")),
  });
  const more = new ReportableData({ module: "m" });
  const inner: BookController = { onTap: done("open"), onUnlike: done("unlike") };
  const controller = reportingController(inner, node, () => bookData(book, 2).merge(more), more);
  controller.onTap!(context, book);
  controller.onUnlikeTap!(context, book);
  controller.onUnlike!(context, book, 1);
  controller.onUnlike!(context, book, 2);
  controller.onAddBookshelf!(context, book);
  controller.onRead!(context, book);
  const extend = '{"isbookshelf":"0","blockId":"b"}';
  expect(reported).toEqual([
    "open",
    `bookcover 2 ${extend}`,
    "unlike",
    "unlike",
    "readed",
    "unlike",
    "uninterested",
    `addbookshelf 2 ${extend}`,
    `read 2 ${extend}`,
  ]);
});

test.each([
  [900, "立即购买"],
  [899, "余额不足去充值"],
])("with %i coins a book for 900 says %s", async (balance, action) => {
  const sale = new BookSale({ bookId: "1", recName: "", recPageName: "" });
  sale.cost = { bookPrice: 900, balance };
  await show(<BuyDialog sale={sale} />);
  expect(page.querySelector("button")!.textContent).toBe(action);
});

test("who taps once the price has changed sees the new one, and pays it only with another tap", async () => {
  const said = vi.spyOn(Toast, "show").mockReturnValue();
  const sale = new BookSale({ bookId: "1", recName: "", recPageName: "" });
  sale.cost = { bookPrice: 670, balance: 2000 };
  vi.spyOn(api, "getBuyBookInfo").mockResolvedValue({ code: 0, data: { bookPrice: 1340, balance: 2000 } } as never);
  expect([await sale.order(), sale.cost.bookPrice, said.mock.calls.length]).toEqual([undefined, 1340, 1]);
  expect(await sale.order()).toMatchObject({ price: 1340 });
});
