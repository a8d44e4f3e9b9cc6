import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { FollowAuthorButton } from "#components/follow_button/follow_author_button.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./author_screen.module.css";
import { AuthorInfoCard } from "./components/author_info_card.tsx";
import { loadWorks, type WorkRow } from "./services/works.ts";

const FIELDS = { bookStatus: true, wordsCount: true, tags: true, label: true };

interface AuthorScreenProps {
  authorId: string;
  /** "1": the page was opened from the author's own as a reader. */
  jumpPop?: string;
}

/** An author with their works. */
export default function AuthorScreen({ authorId, jumpPop }: AuthorScreenProps) {
  const { frame, items, first, isStale } = useScrollerList(({ pageIndex }) => loadWorks(authorId, pageIndex), {
    idOf: (row) => ("book" in row && !row.isInCase ? row.book.bookId : undefined), // a book may lie in several of the author's cases
    isTimed: true,
  });
  const author = first?.author;
  const card = author && <AuthorInfoCard author={author} isOwn={first.isOwn} isFromPerson={jumpPop === "1"} />;
  return (
    <Page title="作家主页">
      <Reportable data={new ReportableData({ eventType: "P", page: "author", pageId: authorId })} isVisibleReporter>
        <Scroller {...frame} lead={card} empty={ScrollerEmpty.normal("暂无记录")}>
          <LazyList items={items} itemSize={LeftToRightBookItem.itemHeight}>
            {(row, i) => <Work key={"book" in row ? `${row.book.bookId}` : `title ${i}`} row={row} />}
          </LazyList>
        </Scroller>
      </Reportable>
      {author?.isCollect !== undefined && first?.isOwn !== 1 && (
        <div className={css.follow}>
          <FollowAuthorButton
            size="md"
            width="100%"
            authorId={authorId}
            userId={author.userId}
            isFollowed={!isStale && author.isCollect}
          />
        </div>
      )}
    </Page>
  );
}

function Work({ row }: { row: WorkRow }) {
  if ("title" in row)
    return (
      <div className={css.title}>
        <h2>{row.title}</h2>共{row.total}本
      </div>
    );
  return (
    <ReportableBooks data={new ReportableData({ module: row.isInCase ? "defined" : "undefined" })}>
      <LeftToRightBookItem book={row.book} index={row.index} fields={FIELDS} />
    </ReportableBooks>
  );
}
