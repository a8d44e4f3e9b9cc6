// @vitest-environment happy-dom
import { act } from "react";
import { createRoot, type Root } from "react-dom/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Navigator } from "#toolkit/navigator.ts";
import { CurrentPage } from "#toolkit/page_context.ts";
import type { EmptyStatus, FooterStatus } from "./lib/src/controller.ts";
import { useScrollerList } from "./list_state.ts";
import { Scroller, ScrollerController, ScrollerEmpty, ScrollerFooter, ScrollerMultiChild } from "./scroller.tsx";

const place = document.createElement("div");
let root: Root;
beforeEach(() => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  root = createRoot(place);
});
afterEach(() => act(async () => root.unmount()));

const draw = (view: React.ReactNode) =>
  act(async () => root.render(<CurrentPage value={new Navigator().context}>{view}</CurrentPage>));

test.each<[EmptyStatus, plain: string, builtIn: string]>([
  ["idle", "标题", "标题"],
  ["completed", "标题还没有评论", "标题暂无数据"],
  ["failed", "标题出错了，请稍后再试点击重试", "标题出错了，请稍后再试点击重试"],
])("an empty list that is %s keeps what stands above it", async (initialEmptyStatus, plain, builtIn) => {
  const controller = new ScrollerController({ initialEmptyStatus });
  for (const [empty, text] of [
    [ScrollerEmpty.normal("还没有评论"), plain],
    [undefined, builtIn],
  ] as const) {
    await draw(
      <Scroller controller={controller} isEmpty empty={empty} enablePullUp onLoad={async () => {}}>
        <ScrollerMultiChild>
          {false}
          <h1>标题</h1>
          <ul>列表</ul>
        </ScrollerMultiChild>
      </Scroller>,
    );
    expect(place.textContent).toBe(text);
  }
});

test.each<[FooterStatus, text: string]>([
  ["idle", "列表"],
  ["failed", "列表出错了，请点击重试"],
  ["noMore", "列表没有更多了"],
])("the footer of a list that is %s", async (initialLoadStatus, text) => {
  const controller = new ScrollerController({ initialLoadStatus });
  for (const footer of [<p key="end">没有更多了</p>, ScrollerFooter.noMore("没有更多了")]) {
    await draw(
      <Scroller
        controller={controller}
        noMore={initialLoadStatus === "noMore"}
        enablePullUp
        footer={footer}
        onLoad={async () => {}}
      >
        列表
      </Scroller>,
    );
    expect(place.textContent).toBe(text);
  }
});

test("stored pages: the first replaces the list as it is, later ones go on, overtaken ones do nothing", async () => {
  let list!: ReturnType<typeof useScrollerList<string>>;
  function Page() {
    list = useScrollerList<string>();
    return null;
  }
  const store = (...page: Parameters<typeof list.setListData>) => act(async () => list.setListData(...page));
  await draw(<Page />);
  const first = ["a"];
  await store(0, first, { pageIndex: 1 });
  expect([list.items === first, list.isLast, list.isEmpty]).toEqual([true, false, false]);
  await store(1, ["b"], { pageIndex: 2 });
  await store(0, ["old"], { pageIndex: 1, signal: AbortSignal.abort() });
  expect([list.items, list.isLast]).toEqual([["a", "b"], true]);
  await store(0, [], { pageIndex: 1 });
  expect([list.isLast, list.isEmpty]).toEqual([true, true]);
});
