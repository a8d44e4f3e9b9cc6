/*
 * Shows two rankings of book lists by red beans, last week's and that of all time, with one button
 * that flips between them. `chosen` says which ranking is in sight, and `seen` which have been
 * mounted so far. Each mounted ranking pages through its own list and is hidden, not removed, when
 * the other is chosen. Rows take their rank from their position.
 */
import { useState } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import texts from "#components/book_item/texts.module.css";
import { Facts } from "#components/book_item/texts.tsx";
import type { BookList } from "#components/book_list/book_list.ts";
import { DefaultBookListController } from "#components/book_list/default_book_list_controller.tsx";
import { Page } from "#components/page/page.tsx";
import { useDropGone } from "#components/scroller/drop_gone.ts";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { RankNum } from "#components/user_info/user_info.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { Kept } from "#toolkit/kept.tsx";
import css from "./book_list_read_bean_rank_screen.module.css";
import { api } from "./services/api.ts";
import { isDeleted } from "./services/stores.ts";

/**
 * `type` is sent to the API and also finds the entry again, as `tabs[chosen - 1]`: type 1 is at
 * index 0, type 2 at index 1. A change of order or numbers here must keep the two in step.
 */
const tabs = [
  { title: "周榜", type: 1, desc: "上周书单获红豆数排行" },
  { title: "总榜", type: 2, desc: "书单历史累计获得红豆数排行" },
] as const;

/**
 * Taken from the array above, whose `as const` keeps the numbers literal, so this is `1 | 2`.
 */
type RankType = (typeof tabs)[number]["type"];

/** Book lists by the red beans that readers gave them. `type` 2 begins with those of all time. */
export default function BookListReadBeanRankScreen({ type }: { type?: string }) {
  // The parameter is text, and just the exact "2" picks the ranking of all time. A missing or
  // unknown value falls back to the weekly one.
  const [chosen, setChosen] = useState<RankType>(type === "2" ? 2 : 1);
  /** A ranking loads when it is first chosen, and then stays as the reader leaves it. */
  const [seen, setSeen] = useState<readonly RankType[]>([chosen]);
  // The button flips as a whole, whichever title is tapped. Starting from 1, `seen` is [1]; the
  // first tap makes it [1, 2], and later taps change only `chosen`. The check keeps a type from
  // entering twice, which would give two children the same key.
  const change = () => {
    const other = chosen === 1 ? 2 : 1;
    setChosen(other);
    if (!seen.includes(other)) setSeen([...seen, other]);
  };
  return (
    <Page title="书单红豆榜">
      <div className={css.page}>
        <div className={css.bar}>
          {tabs[chosen - 1]!.desc}
          <button type="button" className={css.switch} onClick={change}>
            {tabs.map(({ title, type }) => (
              <span key={type} className={type === chosen ? css.chosen : undefined}>
                {title}
              </span>
            ))}
          </button>
        </div>
        <div className={css.rankings}>
          {seen.map((type) => (
            <Kept key={type} isShown={type === chosen}>
              <RedBeanRankTab type={type} />
            </Kept>
          ))}
        </div>
      </div>
    </Page>
  );
}

/**
 * The parent keys each ranking by its type, so `type` stays the same for as long as one is
 * mounted, and pages of the two rankings never mix in one list.
 */
function RedBeanRankTab({ type }: { type: RankType }) {
  const { frame, items, removeItems } = useScrollerList(({ pageIndex }) => api.getRedBeanRankList(type, pageIndex), {
    isTimed: true,
    idOf: (bookList) => bookList.bookListId,
  });
  useDropGone({ items, removeItems }, isDeleted);
  const pageType = type === 1 ? "week" : "total";
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "booklistredbeanrank", pageType })} isVisibleReporter>
      <Scroller {...frame} empty={ScrollerEmpty.normal("暂无书单")}>
        <LazyList items={items} itemSize={116}>
          {(bookList, index) => <ListItem key={bookList.bookListId} bookList={bookList} index={index} />}
        </LazyList>
      </Scroller>
    </Reportable>
  );
}

const ListItem = ({ bookList, index }: { bookList: BookList; index: number }) => {
  // Absent counts are drawn as 0 and absent covers as none. Nothing is sorted here: the rank is
  // `index + 1`, so it follows the order in which the API gives the lists.
  const { bookListName, ownerName, bookCount = 0, redBeanStr = "0", coverBookIdList = [] } = bookList;
  return (
    <DefaultBookListController bookList={bookList} data={new ReportableData({ elementIndex: index })}>
      <div className={css.row}>
        <RankNum rank={index + 1} />
        <div className={css.texts}>
          <h2 className={texts.text16}>{bookListName}</h2>
          <Facts>{[ownerName, `${bookCount}本`, `${redBeanStr}红豆`]}</Facts>
        </div>
        <BookCover.multiple bookIds={coverBookIdList} width={63} />
      </div>
    </DefaultBookListController>
  );
};
