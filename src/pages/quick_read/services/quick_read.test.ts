/*
 * Tests the services behind the page without its views: addresses, the model's list, stored
 * chapters, the advertised book, the pager and the places of covers. The service is replaced by
 * spies, and IndexedDB by one in memory. What the module of chapters and the app's box remember
 * lasts from one step to the next, so the order of steps within a test matters.
 */
import "fake-indexeddb/auto";
import { afterEach, expect, test, vi } from "vitest";
import { Book } from "#components/book_item/book.ts";
import { Application } from "#core/application.ts";
import { HttpError } from "#core/http/client.ts";
import { Toast } from "#core/modal/toast.tsx";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { queryOf } from "#packages/kt_foundation/url.ts";
import { quickReadUrl, readBooks } from "./address.ts";
import { addBookIfNeeded } from "./advertised.ts";
import { api } from "./api.ts";
import { coverPlace } from "./cover_place.ts";
import { getChapterContent, preloadChapterContent } from "./first_chapters.ts";
import { BooksModel, FirstChapterModel, QuickReadBook } from "./models.ts";
import { Pager } from "./pager.ts";
import { bookOf, QuickReadModel } from "./quick_read_model.ts";

const books = (ids: string) => ids.split(" ").map((bookId) => QuickReadBook.fromJson({ bookId }));
const ids = ({ items }: QuickReadModel) => items.map((item) => bookOf(item)?.bookId ?? item).join(" ");

afterEach(() => vi.restoreAllMocks());

test("an address carries books whatever their texts hold, and may be broken", () => {
  const book = Book.fromJson({ bookId: "1", bookName: "A&B #1 + 100%", tag: ["甜"], intelliRecomInfoStr: "a=b&c" });
  const { bookId, books = "" } = queryOf(quickReadUrl(book, [book]));
  expect(bookId).toBe("1");
  expect(readBooks(books)).toMatchObject([{ bookName: book.bookName, tags: ["甜"], intelliRecomInfoStr: "a=b&c" }]);
  // In turn: no JSON, JSON but no list, no text at all, and a list whose entry is no map.
  expect([readBooks("["), readBooks("{}"), readBooks(""), readBooks("[1]")]).toEqual([[], [], [], []]);
});

test("the opened book comes first, each book once, and the service fills up", async () => {
  const ask = vi.spyOn(api, "getBookList");
  ask.mockResolvedValue(BooksModel.fromJson({ data: { newWelfareListInfo: { items: books("b d") } } }));
  const model = new QuickReadModel();
  await model.load(books("a b c"), "c");
  // Three books are given, so 12 - 3 = 9 are asked for. The service's `b` is there already and
  // isn't added twice.
  expect([ids(model), ask.mock.lastCall?.[0]]).toEqual(["c a b d more hot", 9]);
  await model.load();
  expect([ids(model), ask.mock.lastCall?.[0]]).toEqual(["b d more hot", 12]);
  await model.load(books("1 2 3 4 5 6 7 8 9 10 11 12"));
  // Twelve given books fill the list, so the service isn't asked a third time.
  expect(ask).toHaveBeenCalledTimes(2);
  const reload = model.load();
  // The index goes from 0 to 1 while the answer is on its way, so the answer is dropped: 12 books
  // and the two last pages stay.
  model.pager.moveTo(1); // the reader has gone on to another book
  await reload;
  expect(model.items).toHaveLength(14);
  ask.mockRejectedValue(new HttpError({} as never, new Error("lost")));
  const toast = vi.spyOn(Toast, "show").mockReturnValue(undefined as never);
  await model.load(); // the books that are there stay
  expect([model.hasFailed, model.items.length, toast.mock.calls.length]).toEqual([false, 14, 1]);
  // A model without items has nothing to fall back on, so here the failure takes the page.
  const other = new QuickReadModel();
  await other.load();
  expect(other.hasFailed).toBe(true);
});

test("chapters come from the service once, and those beside a book ahead of the reader", async () => {
  const chapter = { chapterName: "一", chapterContent: "…" };
  const ask = vi.spyOn(api, "getBookFirstChapter").mockImplementation(async (bookId) => {
    const chapterList = bookId === "empty" ? [] : [chapter];
    const chapterInfo = bookId === "textless" ? {} : chapter;
    return FirstChapterModel.fromJson({ data: { bookInfo: { bookId }, chapterInfo, chapterList } });
  });
  // Empties the record as it reads it, so each check sees only the requests since the last one.
  const asked = () => ask.mock.calls.splice(0).map(([bookId]) => bookId);
  const list = [...books("p0 p1 p2 p3 p4 p5"), {}, {}];
  await preloadChapterContent(2, list);
  // From index 2 first the places before it, 1 and 0, then 3 and 4. The book itself is left to its
  // own page.
  expect(asked()).toEqual(["p1", "p0", "p3", "p4"]);
  // Of the neighbours of 5, `p4` and `p3` have been fetched and the two after it have no id; index
  // 8 is past the list. Neither call asks for anything.
  await preloadChapterContent(5, list);
  await preloadChapterContent(8, list);
  await Promise.all([getChapterContent("p2"), getChapterContent("p2")]);
  expect((await getChapterContent("p2")).chapterList).toMatchObject([chapter]);
  expect(asked()).toEqual(["p2"]);
  // A stored answer without a list of chapters, or without the first one's text, doesn't count, so
  // each is asked for twice.
  for (const spoilt of ["empty", "empty", "textless", "textless"]) await getChapterContent(spoilt);
  expect(asked()).toEqual(["empty", "empty", "textless", "textless"]);

  vi.spyOn(console, "warn").mockReturnValue();
  vi.spyOn(IDBObjectStore.prototype, "get").mockImplementation(() => {
    throw new Error("The phone's storage is broken.");
  });
  expect((await getChapterContent("p2")).chapterList).toMatchObject([chapter]);
});

test("one advertised book is put on the shelf, once for all", async () => {
  const addBookByBookId = vi.fn(async () => ({ code: 10001 }) as never);
  Application.bookShelf = { addBookByBookId, read: async () => {} };
  const toast = vi.spyOn(Toast, "show").mockReturnValue(undefined as never);
  const advertised = (bookId: string) => QuickReadBook.fromJson({ bookId, bookName: "书", channelCopywriting: "荐" });
  // Without an advertised book nothing is noted, which leaves the one chance to the next call.
  await addBookIfNeeded(books("a"));
  await addBookIfNeeded([...books("a"), advertised("b"), advertised("c")]);
  await addBookIfNeeded([advertised("d")]);
  expect(addBookByBookId.mock.calls).toEqual([["b", "", 1]]);
  expect(toast.mock.calls).toEqual([[expect.stringMatching(/^《书》成功加入书架，云端书架已达1000本/)]]);
  expect((await HiveManager.appBox).get("quick_read_channel_book")).toBe("b");
});

test("pages follow the finger, and a way past others leads straight to its end", () => {
  // Frames wait here until `run` plays them. It takes them out first, so a frame that a step asks
  // for waits for the next `run`.
  const frames: ((time: number) => void)[] = [];
  vi.stubGlobal("requestAnimationFrame", (step: () => void) => frames.push(step));
  vi.stubGlobal("cancelAnimationFrame", () => frames.splice(0));
  const run = (time: number) => {
    for (const step of frames.splice(0)) step(time);
  };
  const pager = new Pager(14, 2);
  const turn = (to: number, speed = 0) => {
    pager.moveTo(to);
    pager.turn(speed);
    run(0);
    run(300);
    return [pager.index, pager.position, ...pager.drawn];
  };
  // 0.2 of a page is short of the 0.3 needed and slides back; 0.4 goes on. Then 0.1 is enough,
  // because the finger is faster than 0.0006 pages a millisecond and moves the same way.
  expect(turn(2.2)).toEqual([2, 2, 1, 2, 3]);
  expect(turn(2.4)).toEqual([3, 3, 2, 3, 4]);
  expect(turn(2.9, -0.002)).toEqual([2, 2, 1, 2, 3]);
  // Each hold in mid-slide takes the page being reached as the new base, so three flicks lead from
  // 2 to 5. From the old base each would lead to 3 again.
  for (const time of [60, 60, 300]) {
    pager.hold(); // while the pages still slide
    pager.moveTo(pager.position + 0.1);
    pager.turn(0.002);
    run(0);
    run(time);
  }
  expect([pager.index, pager.position, pager.base]).toEqual([5, 5, 5]);
  expect(turn(2)).toEqual([2, 2, 1, 2, 3]);

  pager.slideTo(13);
  // Page 13 is drawn as the right neighbour of 2. Page 3 has no place in this slide and is put out
  // of sight, at 2.
  expect(pager.drawn).toEqual([1, 2, 3, 13]);
  const begun = pager.placeOf(2);
  expect(begun).toBeLessThan(0); // before any frame, so that the first one moves
  expect([3, 13].map((page) => pager.placeOf(page))).toEqual([2, 1 + begun]);
  run(0);
  run(300);
  expect([pager.placeOf(13), pager.drawn]).toEqual([0, [12, 13]]);

  pager.slideTo(6);
  run(0);
  run(60); // the reader taps another cover before it is there, and then the one they came from
  for (const to of [9, 13]) {
    const [six = 0, last = 0] = [6, 13].map((page) => pager.placeOf(page));
    pager.slideTo(to);
    // A new slide takes the pages over from where they stand. Its first step is made at once and
    // covers about 0.16 of the way, hence the tolerance.
    expect(Math.abs(pager.placeOf(6) - six)).toBeLessThan(0.3);
    expect(Math.abs(pager.placeOf(13) - last)).toBeLessThan(0.3);
    run(0);
  }
  run(300);
  expect([pager.placeOf(13), pager.drawn]).toEqual([0, [12, 13]]);

  pager.slideTo(6);
  run(0);
  run(60);
  // The covers are at about 8.9 on their way from 13 to 6, but page 6 is only 0.41 from the
  // middle. Holding at 6.41 keeps it from jumping.
  pager.hold(pager.pagePosition); // a finger on the pages
  pager.turn(0);
  run(0);
  run(300);
  expect([pager.index, pager.position]).toEqual([6, 6]);
  pager.moveTo(14); // past the last one
  // One page too far gives 0.3 * 1 / (1 + 1) = 0.15 beyond the last.
  expect([pager.index, pager.position]).toEqual([13, 13.15]);
  vi.unstubAllGlobals();
});

test("covers beside the middle are smaller, and those beyond them are drawn towards it", () => {
  expect(coverPlace(0)).toEqual({ scale: 1, shift: expect.closeTo(0) });
  expect(coverPlace(1)).toEqual({ scale: 0.6, shift: expect.closeTo(0) });
  const { shift } = coverPlace(2);
  expect(shift).toBeGreaterThan(0.1);
  expect(coverPlace(-2).shift).toBeCloseTo(-shift);
  // At half a place the scale is already at its least, 0.6, and the pull is half of that at 2. Its
  // sign turns only beyond 1, so both sides give the same.
  expect(coverPlace(0.5).shift).toBeCloseTo(-shift / 2);
  expect(coverPlace(-0.5).shift).toBeCloseTo(-shift / 2);
});
