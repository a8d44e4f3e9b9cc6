/*
 * Lists what one section of the store has recommended before, with a block of books for each issue
 * or day. The names of the store's page and section form the slot, which decides how issues are
 * loaded, what is reported and whether they get a header. Each issue then tells by `isRow` how its
 * books are laid out.
 */
import { BookItemsCol1, BookItemsCol4, BookItemsRow1 } from "#components/book_item/book_items.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerFooter, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { TagLink } from "./components/tag_link.tsx";
import css from "./recommend_history_screen.module.css";
import { type Issue, isMemberDailyNewest, isWeekly, loadIssues, type Slot } from "./services/issues.ts";

interface RecommendHistoryScreenProps extends Slot {
  title: string;
  /** A tag that the header leads to, if it has a name. */
  tagId: string;
  tagName: string;
}

/** What a section of the store has recommended before. */
export default function RecommendHistoryScreen({ title, tagId, tagName, ...slot }: RecommendHistoryScreenProps) {
  // The names are only renamed for the report; `slot` itself goes unchanged to the loader and the
  // checks.
  const { recPageName: pageType, recName: pageId } = slot;
  const { frame, items } = useScrollerList(({ pageIndex }) => loadIssues(slot, pageIndex), {
    // Issues carry no id, so one is made of their texts and books, such as "第12期 a-b 1,2". The
    // books are needed: without a number, theme name or dates, every issue is called "第--期" with
    // the subtitle "-".
    idOf: ({ title, subtitle, books }) => `${title} ${subtitle} ${books.map(({ bookId }) => bookId)}`,
    isTimed: true,
  });
  // The member page's daily books report a page name of their own, without the slot.
  const data = isMemberDailyNewest(slot) ? { page: "dailyupdate" } : { page: "rechistory", pageType, pageId };
  return (
    <Page title={title} trailing={tagId && tagName && <TagLink tagId={tagId} name={tagName} />}>
      <div>
        <Reportable data={new ReportableData({ eventType: "P", ...data })} isVisibleReporter>
          <Scroller {...frame} footer={ScrollerFooter.imageNoMore()}>
            <LazyList items={items} itemSize={600}>
              {(issue, index) => <IssueView key={index} issue={issue} hasTitle={!isWeekly(slot)} />}
            </LazyList>
          </Scroller>
        </Reportable>
      </div>
    </Page>
  );
}

const TAGS = { tags: true };

/**
 * Without the header the title still goes out as the reported module.
 */
function IssueView({ issue: { title, subtitle, books, isRow }, hasTitle }: { issue: Issue; hasTitle: boolean }) {
  // Five books or more go into `BookItemsRow1`, up to four into `BookItemsCol4`. This matters only
  // when `isRow` is set.
  const Row = books.length > 4 ? BookItemsRow1 : BookItemsCol4;
  return (
    <section>
      {hasTitle && (
        <header className={css.bar}>
          <h2>{title}</h2>
          <span className={css.subtitle}>{subtitle}</span>
        </header>
      )}
      <ReportableBooks data={new ReportableData({ module: title })}>
        {isRow ? <Row items={books} fields={TAGS} /> : <BookItemsCol1 items={books} />}
      </ReportableBooks>
    </section>
  );
}
