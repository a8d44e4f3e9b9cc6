import { CornerTag } from "#components/tag/corner_tag.tsx";
import css from "./book_cover.module.css";
import { getUrl } from "./cover_address.ts";
import { MemberFreeBadge, PinnedMark, RankMark } from "./marks.tsx";
import { Picture, type PictureProps } from "./picture.tsx";

interface BookCoverProps extends Omit<PictureProps, "className"> {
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
export function BookCover(props: BookCoverProps) {
  const { isTop, tag, rankName, rankNum = 0, rankOffset = 0, isVipFree, ...picture } = props;
  const { width, radius } = picture;
  if (!isTop && !tag && !(rankNum > 0) && !isVipFree) return <Picture {...picture} />;
  const rank = rankNum > 0 && <RankMark rankName={rankName} rankNum={rankNum} offset={rankOffset} isBig={width > 80} />;
  return (
    <span className={`${css.cover} ${width < 50 ? css.small : ""}`}>
      <Picture {...picture} />
      {isTop ? <PinnedMark /> : tag ? <CornerTag text={tag} radius={radius} /> : rank}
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
BookCover.multiple = ({ bookIds: [first, second, third], width, tag }: MultipleProps) =>
  second === undefined ? (
    <BookCover bookId={first} width={width} shadow={8} />
  ) : (
    <span className={`${css.stack} ${third === undefined ? "" : css.ofThree}`}>
      {third !== undefined && <Picture className={css.third} bookId={third} width={width} shadow={8} />}
      <Picture className={css.second} bookId={second} width={width} shadow={8} />
      <BookCover bookId={first} width={width} shadow={8} tag={tag} />
    </span>
  );
