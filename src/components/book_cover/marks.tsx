import { BigRankTag, RankTag } from "#components/tag/rank_tag.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./book_cover.module.css";

/** A book that its reader keeps at the top of the shelf. */
export const PinnedMark = () => (
  <span className={css.pinned}>
    <SvgIcon name="resources/icons/pinned_mark.svg" width={ppx(13)} height={ppx(16)} />
    <span className={css.arrow}>
      <SvgIcon name="resources/icons/move_to_top.svg" width={ppx(7)} height={ppx(6)} />
    </span>
  </span>
);

export const MemberFreeBadge = () => <span className={css.memberFree} />;

interface RankMarkProps {
  rankName?: string;
  rankNum: number;
  /** The distance from the left edge or, when negative, from the right. */
  offset: number;
  isBig: boolean;
}

export function RankMark({ rankName, rankNum, offset, isBig }: RankMarkProps) {
  const Tag = isBig ? BigRankTag : RankTag;
  const style = offset < 0 ? { right: ppx(-offset), left: "auto" } : offset ? { left: ppx(offset) } : undefined;
  if (rankName) {
    return (
      <span className={css.rank} style={style}>
        <Tag rankName={rankName} rankNum={rankNum} />
      </span>
    );
  }
  return (
    <span className={`${css.rank} ${css.pennant} ${rankNum <= 3 ? css.gold : ""}`} style={style}>
      {`TOP\n${rankNum > 99 ? "99+" : rankNum}`}
    </span>
  );
}
