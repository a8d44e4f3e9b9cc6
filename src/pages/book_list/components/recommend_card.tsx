import { BookCover } from "#components/book_cover/book_cover.tsx";
import { ColorfulBuilder } from "#components/colorful_view/colorful_view.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { BookListInfoModel, BookListRec } from "../services/models.ts";
import css from "./recommend_card.module.css";

const RANKING = new ReportableData({ element: "redbeanrank" });

interface CardProps {
  title?: string;
  covers?: string[];
}

const Content = ({ title, covers = [] }: CardProps) => (
  <>
    <h3 className={css.title}>{title}</h3>
    <span className={css.covers}>
      {covers.slice(0, 3).map((bookId, i) => (
        <BookCover key={i} bookId={bookId} width={i ? 36 : 42} />
      ))}
    </span>
  </>
);

/** Leads to the ranking of book lists. */
const RankingCard = (props: CardProps) => (
  <ReportableLink url="/booklist/rank" data={RANKING} className={`${css.card} ${css.ranking}`}>
    <span className={css.label}>排行榜</span>
    <Content {...props} />
  </ReportableLink>
);

/** Leads to a book list, on a colour that the service chose for it. */
function RecommendCard({ list, index }: { list: BookListRec; index: number }) {
  const { id, bookListName, coverBookIdList, bookColor } = list;
  const data = new ReportableData({
    module: "recommand",
    element: "booklist",
    elementType: "booklistid",
    elementId: id,
    elementIndex: index,
  });
  return (
    <ColorfulBuilder
      color={bookColor}
      builder={({ color }) => {
        const opaque = color?.slice(0, 7); // how much shows is the theme's to say
        const background = opaque && `color-mix(in srgb, ${opaque} var(--tint), transparent)`;
        return (
          <ReportableLink url={`/booklist/${id}`} data={data} className={css.card} style={{ background }}>
            <Content title={bookListName} covers={coverBookIdList} />
          </ReportableLink>
        );
      }}
    />
  );
}

/** Up to two cards above the square's lists: the ranking, and what the service recommends. */
export function BookListRecommendCard({ data }: { data: BookListInfoModel["data"] }) {
  const { blRedBeanRank: ranking, bookListRec } = data;
  const hasRanking = ranking?.title !== undefined;
  const lists = bookListRec.slice(0, hasRanking ? 1 : 2);
  if (!hasRanking && !lists.length) return null;
  return (
    <div className={css.cards}>
      {hasRanking && <RankingCard title={ranking.title} covers={ranking.coverBookIdList} />}
      {lists.map((list, i) => (
        <RecommendCard key={list.id} list={list} index={hasRanking ? i + 1 : i} />
      ))}
    </div>
  );
}
