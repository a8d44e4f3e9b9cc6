import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { useReader } from "#core/user/reader.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { TableBook } from "#pages/bookshelf/services/db/table_book.ts";
import { UserManager } from "#pages/bookshelf/services/user_manager.ts";
import css from "./tools/tools.module.css";

/** What the phone has stored of the shelf, row by row: the reader's own, and everybody's. */
export const DbDataView = () => (
  <Page title="书架数据">
    <NormalTabifyTabs
      key={useReader()}
      tabs={[
        { title: "我的书架", scene: <Rows load={loadOwn} /> },
        { title: "所有书架", scene: <Rows load={() => TableBook.getAllBookList()} /> },
      ]}
    />
  </Page>
);

const loadOwn = async () => TableBook.getBookList(UserManager.convertUserId(await ZqData.ktguid));

/** A description says nothing here, and is long. */
const textOf = (row: object) => JSON.stringify({ ...row, bookDescription: "我是简介" });

function Rows({ load }: { load: () => Promise<readonly object[]> }) {
  const { frame, items } = useScrollerList(async () => ({ items: await load(), isLast: true }));
  return (
    <VisibilityWrapper onRevisible={() => void frame.controller.requestRefresh({ needMove: false })}>
      <div>
        <Scroller {...frame} empty={ScrollerEmpty.normal("书架为空")}>
          <LazyList items={items} itemSize={220}>
            {(row, i) => (
              <p key={i} className={css.rows}>
                {textOf(row)}
              </p>
            )}
          </LazyList>
        </Scroller>
      </div>
    </VisibilityWrapper>
  );
}
