import { CornerTag } from "#components/tag/corner_tag.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./book_cover.module.css";
import { getUrl, useCoverUrl } from "./cover_address.ts";
import { loadWhenNear } from "./load_when_near.ts";
import { MemberFreeBadge, PinnedMark, RankMark } from "./marks.tsx";

interface BookCoverProps {
  bookId?: string;
  /** In sizes of the drawing, as all sizes here. A cover is 4 high for 3 wide. */
  width: number;
  /** What the width is counted in, such as `rpx` for a cover that grows with the screen. */
  unit?: typeof ppx;
  radius?: number;
  /** The blur of its shadow. */
  shadow?: 4 | 8;
  /** Pinned to the top of the shelf. */
  isTop?: boolean;
  /** A word in the corner. */
  tag?: string;
  rankName?: string;
  /** From 1; 0 or less: none. */
  rankNum?: number;
  /** How far the rank stands from the left edge or, when negative, from the right. */
  rankOffset?: number;
  /** Members read it for free. */
  isVipFree?: boolean;
}

/** A book's cover. It bears one mark, be it pinned, a word or a rank, and the members' badge. */
export function BookCover({ bookId, width, unit = ppx, radius, shadow, isVipFree, ...marks }: BookCoverProps) {
  const { isTop, tag, rankName, rankNum = 0, rankOffset = 0 } = marks;
  const url = useCoverUrl(bookId);
  const shade = shadow ? css[`shadow${shadow}`] : "";
  const style = radius ? { borderRadius: ppx(radius) } : undefined;
  const mark = isTop ? (
    <PinnedMark />
  ) : tag ? (
    <CornerTag text={tag} />
  ) : rankNum > 0 ? (
    <RankMark rankName={rankName} rankNum={rankNum} offset={rankOffset} isBig={width > 80} />
  ) : null;
  const isAlone = !mark && !isVipFree;
  const picture = (
    <img
      key={url} // otherwise a changed cover shows the old picture until it has loaded
      ref={bookId ? loadWhenNear : undefined}
      data-src={url}
      className={isAlone ? `${css.picture} ${shade}` : css.picture}
      style={{ ...(isAlone && style), width: unit(width), height: unit((width * 4) / 3) }}
      alt=""
    />
  );
  if (isAlone) return picture;
  return (
    <span className={`${css.cover} ${shade} ${width < 50 ? css.small : ""}`} style={style}>
      {picture}
      {mark}
      {isVipFree && <MemberFreeBadge />}
    </span>
  );
}

BookCover.getUrl = getUrl;

interface MultipleProps {
  bookIds: string[];
  width: number;
  tag?: string;
}

/** Up to three covers, one behind the other; the first has the word. A single one stands alone, without it. */
BookCover.multiple = ({ bookIds, width, tag }: MultipleProps) => {
  const [first, ...others] = bookIds.slice(0, 3);
  if (!others.length) return <BookCover bookId={first} width={width} shadow={8} />;
  return (
    <span className={css.stack}>
      <BookCover bookId={first} width={width} shadow={8} tag={tag} />
      {others.map((bookId, i) => (
        <BookCover key={i} bookId={bookId} width={width} shadow={8} />
      ))}
    </span>
  );
};
