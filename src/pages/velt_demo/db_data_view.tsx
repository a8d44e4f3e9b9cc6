/*
 * Shows the stored shelf rows as plain text, in one tab for the reader's own shelf and, in a debug
 * build, a second for all shelves. Each tab brings its own load function, which its list calls for
 * a single page holding everything. The list is refreshed when it comes into view again, and the
 * page's title follows the chosen tab.
 */
import { useState } from "react";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { isDebugBuild } from "#core/channels/debug_build.ts";
import { useOfReader, useReader } from "#core/user/reader.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { TableBook } from "#pages/bookshelf/services/db/table_book.ts";
import { BookItemDbModel } from "#pages/bookshelf/services/models/book_item.ts";
import { UserManager } from "#pages/bookshelf/services/user_manager.ts";
import css from "./db_data_view.module.css";

/**
 * Reads the id anew at each call, so a reload uses the id of that moment.
 */
const loadOwn = async () => TableBook.getBookList(UserManager.convertUserId(await ZqData.ktguid));

const OWN = { title: "我的书架", load: loadOwn };
const ALL = { title: "所有书架", load: () => TableBook.getAllBookList() };

/** What the phone has stored of the shelf, row by row: the reader's own, and for engineers with a swipe everybody's. */
export default function DbDataView() {
  const reader = useReader();
  const isDebug = useOfReader(isDebugBuild);
  // A change of reader or of the debug answer changes the key, which mounts the tabs afresh: the
  // index returns to 0 and the rows are loaded again. Without it, index 1 could outlive the second
  // tab and the title lookup would fail. While the answer is still undefined only the own shelf is
  // offered.
  return <Shelves key={`${reader} ${isDebug}`} tabs={isDebug ? [OWN, ALL] : [OWN]} />;
}

function Shelves({ tabs }: { tabs: (typeof OWN)[] }) {
  // Follows the tab shown, so that the title can name it.
  const [index, setIndex] = useState(0);
  return (
    <NormalTabifyTabs
      tabs={tabs.map(({ title, load }) => ({ title, scene: <Rows load={load} /> }))}
      onChange={setIndex}
      layoutBuilder={({ view }) => (
        <Page title={`${tabs[index]!.title}数据`}>
          <div>{view}</div>
        </Page>
      )}
    />
  );
}

/** A description says nothing here, and is long. */
const textOf = (row: Record<string, unknown>) =>
  BookItemDbModel.columns.map((name) => `${name}: ${name === "bookDescription" ? "我是简介" : row[name]}`).join(", ");

function Rows({ load }: { load: typeof loadOwn }) {
  // The load gives all rows at once, so the single page is also marked as the last.
  const { frame, items } = useScrollerList(async () => ({ items: await load(), isLast: true }), { idOf: "none" });
  return (
    <VisibilityWrapper onRevisible={() => void frame.controller.requestRefresh({ needMove: false })}>
      <Scroller {...frame} empty={ScrollerEmpty.normal("书架为空")}>
        <LazyList items={items} itemSize={220}>
          {(row, i) => (
            <p key={i} className={i % 2 ? css.row : css.even}>
              {`{${textOf(row)}}`}
            </p>
          )}
        </LazyList>
      </Scroller>
    </VisibilityWrapper>
  );
}
