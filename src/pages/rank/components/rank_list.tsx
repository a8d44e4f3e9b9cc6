import { type ReactNode, useState } from "react";
import { Book } from "#components/book_item/book.ts";
import { AuthorRankBookItem, RankBookItem } from "#components/book_item/rank_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { LazyList, Scroller, ScrollerEmpty, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "#pages/book_store/services/api.ts";

/** A rank with a page and an endpoint of its own. */
export const HOT_BOOK = "Hot_Book";
/** Authors are ranked by how much they are liked. */
const AUTHORS = "like";

interface RankListProps {
  bookType?: string;
  tagId: string;
  subTagId?: string;
  rankId: string;
  /** What the rank counts, as far as its rows show that. */
  rankNumIcon?: string;
  rankPeriod?: number;
  /** Year and month of a past issue: 202612. */
  monthId?: string;
  /** Stands above the list and stays while it is empty. */
  lead?: ReactNode;
}

/** The books of a rank, or its authors. */
export function RankList({ lead, rankNumIcon, ...query }: RankListProps) {
  const [pageId, setPageId] = useState<string>();
  const { frame, items } = useScrollerList(
    async ({ pageIndex }) => {
      const { data } = await (query.rankId === HOT_BOOK
        ? api.getRankBookListV1(query.tagId, query.rankId, pageIndex)
        : api.getRankBookList({ ...query, pageIndex }));
      setPageId(data.subTagId);
      return { isLast: data.isLast, items: Book.multipleDecode(data.items ?? []) };
    },
    { isTimed: true, idOf: (book) => book.bookId },
  );
  const isOfAuthors = rankNumIcon === AUTHORS;
  return (
    <Reportable data={new ReportableData({ eventType: "P", pageId, module: query.rankId })} isVisibleReporter>
      <div style={{ height: "100%" }}>
        <ReportableBooks>
          <Scroller {...frame} lead={lead} empty={ScrollerEmpty.normal("暂无排行")}>
            <LazyList items={items} itemSize={isOfAuthors ? AuthorRankBookItem.itemHeight : RankBookItem.itemHeight}>
              {(book, index) =>
                isOfAuthors ? (
                  <AuthorRankBookItem key={index} book={book} index={book.rankNum - 1} />
                ) : (
                  <RankBookItem
                    key={index}
                    book={book}
                    index={book.rankNum - 1}
                    fields={{ rankIconKey: rankNumIcon }}
                  />
                )
              }
            </LazyList>
          </Scroller>
        </ReportableBooks>
      </div>
    </Reportable>
  );
}
