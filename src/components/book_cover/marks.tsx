import { ZqImage } from "#components/image/image.tsx";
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

export const MemberFreeBadge = () => (
  <span className={css.memberFree}>
    <ZqImage src="resources/imgs/member-serial-notice.png" width={ppx(16)} height={ppx(16)} />
  </span>
);

/** The place in a rank without a name. */
const Pennant = ({ place }: { place: number }) => (
  <span className={`${css.pennant} ${place <= 3 ? css.gold : ""}`}>
    <span className={css.top}>TOP</span>
    {place > 99 ? "99+" : place}
  </span>
);

interface RankMarkProps {
  rankName?: string;
  rankNum: number;
  /** The distance from the left edge or, when negative, from the right. */
  offset: number;
  isBig: boolean;
}

export function RankMark({ rankName, rankNum, offset, isBig }: RankMarkProps) {
  const Tag = isBig ? BigRankTag : RankTag;
  const style = offset < 0 ? { right: ppx(-offset), left: "auto" } : { left: ppx(offset) };
  return (
    <span className={css.rank} style={style}>
      {rankName ? <Tag rankName={rankName} rankNum={rankNum} /> : <Pennant place={rankNum} />}
    </span>
  );
}
