import { BookCover } from "#components/book_cover/book_cover.tsx";
import { CornerTag } from "#components/tag/corner_tag.tsx";
import { BigRankTag, RankTag } from "#components/tag/rank_tag.tsx";
import { TagWidget } from "#components/tag/tag_widget.tsx";
import { Sample } from "../components/sample.tsx";
import { useBooks } from "../services/use_books.ts";

const RANK = "畅销榜";

const ROWS = {
  plain: [{}, {}, {}],
  "shadow, isTop, isVipFree": [
    { shadow: 4, isTop: true, isVipFree: true },
    { shadow: 8, isTop: true, isVipFree: true },
    { shadow: 8, isTop: true, isVipFree: true, radius: 8 },
  ],
  tag: [{ tag: "推荐" }, { tag: "推荐" }, { tag: "推荐", radius: 4 }],
  "rankNum, rankName, rankOffset": [
    { rankNum: 1 },
    { rankNum: 4 },
    { rankNum: 107, isVipFree: true },
    { rankNum: 1, rankName: RANK },
    { rankNum: 1, rankName: RANK, rankOffset: 6 },
    { rankNum: 7, rankName: RANK },
    { rankNum: 1, rankName: RANK, rankOffset: -6, width: 90 },
  ],
} as const;

export default function Covers() {
  const ids = useBooks().map(({ bookId }) => bookId!);
  if (!ids.length) return null;
  return (
    <>
      {Object.entries(ROWS).map(([title, covers], row) => (
        <Sample key={title} title={`BookCover: ${title}`}>
          {covers.map((cover, i) => (
            <BookCover key={i} bookId={ids[row * 6 + i]} width={[42, 63, 75][i % 3]!} {...cover} />
          ))}
        </Sample>
      ))}
      <Sample title="BookCover.multiple">
        {[1, 2, 3].map((count) => (
          <BookCover.multiple key={count} bookIds={ids.slice(30, 30 + count)} width={63} tag="书单" />
        ))}
      </Sample>
      <Sample title="RankTag, BigRankTag, TagWidget, CornerTag">
        <RankTag rankName={RANK} rankNum={15} />
        <BigRankTag rankName={RANK} rankNum={15} />
        <TagWidget.author />
        <TagWidget.hot />
        <div style={{ position: "relative", width: 120, height: 48, borderRadius: 8, background: "var(--tertiary1)" }}>
          <CornerTag text="幸运特价" radius={8} />
          <CornerTag text="新" radius={8} alignment="topRight" gradient />
        </div>
      </Sample>
    </>
  );
}
