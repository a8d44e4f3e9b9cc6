// @vitest-environment happy-dom
import { act } from "react";
import { createRoot, type Root } from "react-dom/client";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { forgetReader } from "#core/user/reader.ts";
import { Navigator } from "#toolkit/navigator.ts";
import { CurrentPage } from "#toolkit/page_context.ts";
import { Route } from "#toolkit/route.ts";
import { type EmptyStatus, type FooterStatus, ScrollerController } from "./controller.ts";
import {
  LazyList,
  type ListLoad,
  Scroller,
  ScrollerEmpty,
  ScrollerFooter,
  type ScrollerLoad,
  useRecord,
  useScrollerList,
} from "./scroller.tsx";

/**
 * Never put into the document: React draws into it and hears clicks in it all the same. One
 * element serves every test, hence the unmounting after each.
 */
const place = document.createElement("div");
let root: Root;
beforeEach(() => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  root = createRoot(place);
});
afterEach(() => act(async () => root.unmount()));

const { context } = new Route(new Navigator(), { content: null }, () => {});
const draw = (view: React.ReactNode) => act(async () => root.render(<CurrentPage value={context}>{view}</CurrentPage>));

// The texts stand in the order of the three views in the loop below: a plain sentence, none given,
// and a function of the status. "列表" is in none of them, since the view takes the place of the
// children.
test.each<[EmptyStatus, plain: string, builtIn: string, decided: string]>([
  ["idle", "标题", "标题", "标题idle"],
  ["completed", "标题还没有评论", "标题暂无数据", "标题completed"],
  ["failed", "标题出错了，请稍后再试点击重试", "标题出错了，请稍后再试点击重试", "标题failed"],
])("an empty list that is %s keeps what stands above it", async (status, ...texts) => {
  const controller = new ScrollerController();
  controller.setEmptyStatus(status);
  const shown = [];
  for (const empty of [ScrollerEmpty.normal("还没有评论"), undefined, (status: EmptyStatus) => status]) {
    await draw(
      <Scroller controller={controller} isEmpty empty={empty} lead={<h1>标题</h1>}>
        <ul>列表</ul>
      </Scroller>,
    );
    shown.push(place.textContent);
  }
  expect(shown).toEqual(texts);
});

test.each<[FooterStatus, text: string]>([
  ["idle", "列表"],
  ["failed", "列表出错了，请点击重试"],
  ["noMore", "列表没有更多了"],
])("the footer of a list that is %s", async (status, text) => {
  const controller = new ScrollerController();
  // A plain node is wrapped in a `ScrollerFooter` as its `noMoreChild`, and a `ScrollerFooter` is
  // taken as it is, so both must read the same. `enablePullUp` is given because without an
  // `onLoad` it is off, and the footer with it.
  for (const footer of [<p key="end">没有更多了</p>, <ScrollerFooter key="end" noMoreChild="没有更多了" />]) {
    await draw(
      <Scroller controller={controller} noMore={status === "noMore"} enablePullUp footer={footer}>
        <p>列表</p>
      </Scroller>,
    );
    // The end of the list is a prop, but a failure is state of the controller. It is set in `act`,
    // so that the change is on the page before the text is read.
    if (status === "failed") act(() => controller.setLoadStatus(status));
    expect(place.textContent).toBe(text);
  }
});

test("a row that can't be drawn costs only itself", async () => {
  vi.stubGlobal(
    "ResizeObserver",
    class {
      observe() {}
      unobserve() {}
      disconnect() {}
    },
  );
  // Row 2 has no name. The `!` is gone at run time, so `trim` throws as the row's function is
  // called, and the other two rows must still be drawn around the message.
  const rows = [{ id: 1, name: "一" }, { id: 2 }, { id: 3, name: "三" }];
  const failed = vi.spyOn(console, "error").mockImplementation(() => {});
  await draw(
    <Scroller>
      <LazyList items={rows} itemSize={72}>
        {({ id, name }) => <p key={id}>{name!.trim()}</p>}
      </LazyList>
    </Scroller>,
  );
  expect(place.textContent).toBe("一出错啦，请重试三");
  expect(failed).toHaveBeenCalled();
});

test("a list that loses its header while it is open closes up", async () => {
  const controller = new ScrollerController();
  const list = (enablePullDown: boolean) =>
    draw(
      <Scroller
        controller={controller}
        autoload={false}
        enablePullDown={enablePullDown}
        onLoad={() => new Promise(() => {})}
      >
        <p>列表</p>
      </Scroller>,
    );
  await list(true);
  await act(async () => {
    // Can't be awaited: `onLoad` never settles, which holds the list open until the header is
    // taken away. The inline `translate` shows that it has moved.
    void controller.requestRefresh();
    await vi.waitFor(() => expect(place.innerHTML).toContain("translate:"));
  });
  await list(false);
  expect(place.innerHTML).not.toContain("translate:");
});

test("another order counts at once, also for the pages after it", async () => {
  const asked: string[] = [];
  let controller!: ScrollerController;
  function Page() {
    const load = async ({ pageIndex, order }: ListLoad<string>) => {
      asked.push(`${order} ${pageIndex}`);
      return { items: [order] };
    };
    const { frame, show } = useScrollerList(load, { idOf: "none", order: "hot" });
    controller = frame.controller;
    const change = () => void show("new");
    return (
      <Scroller {...frame} lead={<button type="button" onClick={change} />}>
        <p>列表</p>
      </Scroller>
    );
  }
  await draw(<Page />);
  await act(async () => {
    place.querySelector("button")!.click();
    await vi.waitFor(() => expect(controller.emptyStatus).toBe("completed"));
  });
  await act(() => controller.onLoadMore());
  expect(asked).toEqual(["hot 1", "new 1", "new 2"]);
});

test("loaded pages: the first replaces the list as it is, later ones go on, overtaken ones do nothing", async () => {
  // Looks up `answers` when called, so a test changes what comes next by assigning it. Pages count
  // from 1.
  const loadPage = async (load: ScrollerLoad) => answers[load.pageIndex - 1]!;
  let answers: { items: string[]; isLast?: number; title?: string }[] = [
    { items: ["a"], title: "书评" },
    { items: ["b"], isLast: 1 },
  ];
  // Assigned anew with each drawing, so it has to be read after the `act` whose outcome is
  // checked.
  let list!: ReturnType<typeof useScrollerList<(typeof answers)[number]>>;
  function Page() {
    list = useScrollerList(loadPage, { idOf: "none" });
    return null;
  }
  // No `Scroller` is drawn, so nothing loads by itself: the test picks each page and signal.
  const load = (pageIndex: number, signal = new AbortController().signal) =>
    act(async () => list.frame.onLoad({ pageIndex, signal }));
  await draw(<Page />);
  await load(1);
  expect([list.items === answers[0]!.items, list.frame.noMore, list.frame.isEmpty]).toEqual([true, false, false]);
  await load(2);
  await load(1, AbortSignal.abort());
  // The aborted load would have brought the list back to "a" alone. `first` is still the answer of
  // page 1, as page 2 has no title.
  expect([list.items, list.frame.noMore, list.first?.title]).toEqual([["a", "b"], true, "书评"]);
  answers = [{ items: [] }];
  await load(1);
  expect([list.frame.noMore, list.frame.isEmpty]).toEqual([true, true]);
});

test("rows that have moved to another page show once, and none is passed over", async () => {
  let served = ["a", "b", "c", "d", "e", "f"];
  const loadPage = async ({ pageIndex }: ScrollerLoad) => ({ items: served.slice(pageIndex * 2 - 2, pageIndex * 2) });
  let list!: ReturnType<typeof useScrollerList<{ items: string[] }>>;
  function Page() {
    list = useScrollerList(loadPage, { idOf: (item) => item });
    return null;
  }
  const load = (pageIndex: number) =>
    act(async () => list.frame.onLoad({ pageIndex, signal: new AbortController().signal }));
  await draw(<Page />);
  await load(1);
  await load(2);
  served = served.filter((item) => item !== "b");
  act(() => list.setItems((items) => items.filter((item) => item !== "b")));
  // With "b" gone the pages are a c, d e, f. Page 3 alone would give "f", so "e" can only come
  // from another look at page 2.
  await load(3);
  expect(list.items).toEqual(["a", "c", "d", "e", "f"]);

  served = ["new", "a", "b", "c", "d"];
  await load(1);
  served = ["newer", ...served];
  await load(2);
  expect(list.items).toEqual(["new", "a", "b"]);
  served = ["x", "new", "x", "new", "x", "new", "x", "new"]; // it never has any others
  // Page 3 is "x", "new", of which "x" becomes the fourth row. Page 4 brings the same two and page
  // 5 is empty: no row is added, and the list ends.
  await load(3);
  expect([list.items.length, list.frame.noMore]).toEqual([4, false]);
  await load(4);
  await load(5);
  expect([list.items.length, list.frame.noMore]).toEqual([4, true]);

  served = ["0", "0"]; // two who are anonymous
  // Equal ids are no reason to drop a row when both come in one first page.
  await load(1);
  expect(list.items).toEqual(["0", "0"]);
});

test("what the reader deletes while a page is on its way stays away, and costs no other row", async () => {
  let served = ["a", "b", "c", "d", "e", "f"];
  let answered = Promise.resolve();
  const loadPage = async ({ pageIndex }: ScrollerLoad) => {
    // Cut out before the wait, so the answer still holds a row that is deleted meanwhile.
    const items = served.slice(pageIndex * 2 - 2, pageIndex * 2);
    await answered;
    return { items };
  };
  let list!: ReturnType<typeof useScrollerList<{ items: string[] }>>;
  function Page() {
    list = useScrollerList(loadPage, { idOf: (item) => item });
    return null;
  }
  const load = (pageIndex: number, deleted?: string) =>
    act(async () => {
      let answer = () => {};
      // The promise runs its function at once, so from here on `answer` can release the page. The
      // order matters: ask, delete on both sides, then answer.
      answered = new Promise((done) => (answer = done));
      const loaded = list.frame.onLoad({ pageIndex, signal: new AbortController().signal });
      served = served.filter((item) => item !== deleted);
      if (deleted) list.removeItems((item) => item === deleted);
      answer();
      await loaded;
    });
  await draw(<Page />);
  // "a" is deleted before the list has any row, so the removal has to hold for the answer still to
  // come.
  await load(1, "a");
  expect(list.items).toEqual(["b"]);
  await load(2, "b"); // without the "c" that has moved up
  expect(list.items).toEqual(["c", "d", "e"]);
  // Page 3 of c d e f is empty: "f" now stands on page 2 and has to be fetched from there.
  await load(3);
  expect(list.items).toEqual(["c", "d", "e", "f"]);
});

test("a refused refresh keeps the rows, and only answers that count are told of", async () => {
  let answer: { items?: string[]; keepsRows?: boolean; tip?: string } = { items: ["a", "b"] };
  const told: unknown[] = [];
  let list!: ReturnType<typeof useScrollerList<typeof answer>>;
  function Page() {
    list = useScrollerList(async () => answer, {
      idOf: "none",
      onPage: ({ tip }, pageIndex) => told.push([pageIndex, tip]),
    });
    return null;
  }
  const load = (signal = new AbortController().signal) => act(async () => list.frame.onLoad({ pageIndex: 1, signal }));
  await draw(<Page />);
  await load();
  act(() => list.setItems((items) => items.slice(1)));
  answer = { keepsRows: true, tip: "暂无新内容" };
  await load();
  await load(AbortSignal.abort());
  expect([list.items, list.first?.tip, list.frame.noMore]).toEqual([["b"], "暂无新内容", false]);
  expect(told).toEqual([
    [1, undefined],
    [1, "暂无新内容"],
  ]);
});

test("a record of one's own is loaded anew on return, keeps what it has when that fails, and goes with its reader", async () => {
  const navigator = new Navigator();
  void navigator.push({ content: null });
  let answer = () => Promise.resolve("10币");
  let card!: ReturnType<typeof useRecord<string>>;
  function Page() {
    // No `Scroller` takes the `frame`, so the hook begins the load by itself.
    card = useRecord(() => answer());
    return card.record;
  }
  // A page is put on top and closed again, so `isInSight` turns false and then true, which is what
  // `useRecord` reacts to.
  const visitAnotherPage = () =>
    act(async () => {
      void navigator.push({ content: null });
      navigator.top!.context.close();
    });
  const seen = () => [place.textContent, card.isOld];
  await act(async () =>
    root.render(
      <CurrentPage value={navigator.top!.context}>
        <Page />
      </CurrentPage>,
    ),
  );
  expect(seen()).toEqual(["10币", false]);
  answer = async () => "3010币";
  // `freshFor` is 0 for a record that isn't public, and no time passed is below 0, so even an
  // immediate return loads.
  await visitAnotherPage();
  expect(seen()).toEqual(["3010币", false]);
  answer = () => Promise.reject(new Error("no answer"));
  await visitAnotherPage();
  // `isOld` is set before the request and cleared only by an answer. A failed return is merely
  // logged, whereas a caller of `reload` gets the error.
  expect(seen()).toEqual(["3010币", true]);
  await expect(act(() => card.reload())).rejects.toThrow("no answer");
  await act(async () => forgetReader());
  expect(place.textContent).toBe("");
});

describe("another reader", () => {
  let seeAll: () => void;
  beforeEach(() => {
    vi.stubGlobal(
      "IntersectionObserver",
      class {
        constructor(tell: (entries: object[]) => void) {
          // Each new observer takes over `seeAll`, which therefore speaks for the newest one.
          seeAll = () => tell([{ isIntersecting: true }]);
        }
        observe() {}
        disconnect() {}
      },
    );
  });

  const rows = () => [...place.querySelectorAll("li")].map(({ textContent }) => textContent);
  let answer: (pageIndex: number) => Promise<string[]>;
  let controller!: ScrollerController;
  function Page({ isOwn }: { isOwn?: boolean }) {
    const { frame, items } = useScrollerList(async ({ pageIndex }) => ({ items: await answer(pageIndex) }), {
      idOf: "none",
      isOwn,
    });
    controller = frame.controller;
    return (
      <Scroller {...frame}>
        <ul>
          {items.map((item) => (
            <li key={item}>{item}</li>
          ))}
        </ul>
      </Scroller>
    );
  }
  const change = () => act(async () => forgetReader());
  const see = (settled: EmptyStatus = "completed") =>
    act(async () => {
      seeAll();
      await vi.waitFor(() => expect([controller.emptyStatus, controller.pageIndex]).toEqual([settled, 2]));
    });
  const start = async (isOwn?: boolean) => {
    answer = async (pageIndex) => [`甲${pageIndex}`];
    // A random key makes React mount a new page each time, so a second `start` in one test
    // inherits no rows.
    await draw(<Page key={Math.random()} isOwn={isOwn} />);
    await act(() => vi.waitFor(() => expect(controller.emptyStatus).toBe("completed")));
    await act(() => controller.onLoadMore());
    expect(rows()).toEqual(["甲1", "甲2"]);
  };

  test("finds the list as long as it was, in its place, once they see it", async () => {
    await start();
    answer = async (pageIndex) => [`乙${pageIndex}`];
    await change();
    expect(rows()).toEqual(["甲1", "甲2"]);
    // The frame sets `goToStart` when it is mounted, not at each drawing, so the spy stays in
    // place.
    controller.goToStart = vi.fn();
    // `start` has left the status at "completed", with which `see` could be content before the new
    // load has run.
    act(() => controller.setEmptyStatus("idle"));
    await see();
    expect(rows()).toEqual(["乙1", "乙2"]);
    expect(controller.goToStart).not.toHaveBeenCalled();
  });

  test("sees nothing of the one before when the list fails, nor of what was all theirs", async () => {
    await start();
    answer = () => Promise.reject(new Error("no answer"));
    await change();
    await see("failed");
    expect(rows()).toEqual([]);
    await start(true);
    await change();
    // What is the reader's own goes at once, with no need of `see`, and is asked for again.
    expect([rows(), controller.emptyStatus]).toEqual([[], "loading"]);
  });

  test("is not given an answer that was asked for by the one before", async () => {
    await start();
    let tell!: (items: string[]) => void;
    answer = () => new Promise((resolve) => (tell = resolve));
    void controller.requestRefresh();
    // The request must be on its way before the reader changes, and be answered after that, or
    // there would be no late answer to refuse.
    await act(() => vi.waitFor(() => expect(tell).toBeDefined()));
    await act(async () => {
      forgetReader();
      tell(["甲的"]);
    });
    expect(rows()).toEqual(["甲1", "甲2"]);
  });
});
