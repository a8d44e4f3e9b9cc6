import { BookCover } from "#components/book_cover/book_cover.tsx";
import { Grid } from "#components/grid/grid.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";
import { useBooks } from "../services/use_books.ts";
import css from "./covers.module.css";

const rankName = "畅销榜";
const marked = { isTop: true, isVipFree: true };

const COVERS = [
  ...[{}, {}, {}],
  ...[
    { shadow: 4, ...marked },
    { shadow: 8, ...marked },
    { shadow: 8, ...marked },
  ],
  ...[{ tag: "推荐" }, { tag: "推荐" }, { tag: "推荐" }],
  ...[{ rankNum: 1 }, { rankNum: 4 }, { rankNum: 7, rankName }],
  { rankNum: 1, rankName },
  { rankNum: 1, rankName, rankOffset: 6 },
  { rankNum: 1, rankName, rankOffset: -6, width: 90 },
] as const;

export default function Covers() {
  const ids = useBooks().map(({ bookId }) => bookId!);
  if (!ids.length) return null;
  return (
    <>
      <Sample title="BookCover: plain, marked, tag, rank">
        <Grid columns={3} columnGap={ppx(16)} rowGap={ppx(16)} className={css.covers}>
          {COVERS.map((cover, i) => (
            <div key={i}>
              <BookCover bookId={ids[i]} width={[42, 63, 75][i % 3]!} {...cover} />
            </div>
          ))}
        </Grid>
      </Sample>
      <Sample title="BookCover: radius, a high place">
        <BookCover bookId={ids[16]} width={75} shadow={8} radius={8} {...marked} />
        <BookCover bookId={ids[17]} width={75} rankNum={107} isVipFree />
      </Sample>
      <Sample title="BookCover.multiple">
        {[1, 2, 3].map((count) => (
          <BookCover.multiple key={count} bookIds={ids.slice(30, 30 + count)} width={63} tag="书单" />
        ))}
      </Sample>
    </>
  );
}
