import { ZqImage } from "#components/image/image.tsx";
import { BigRankTag, RankTag } from "#components/tag/rank_tag.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./marks.module.css";

/** A book that its reader keeps at the top. */
export const PinnedMark = () => (
  <span className={css.pinned}>
    <SvgIcon name="resources/icons/pinned_mark.svg" width={ppx(13)} height={ppx(16)} color="var(--primary1)" />
    <span className={css.arrow}>
      <SvgIcon name="resources/icons/move_to_top.svg" width={ppx(7)} height={ppx(6)} color="var(--color6)" />
    </span>
  </span>
);

export const MemberFreeBadge = () => (
  <span className={css.memberFree}>
    <ZqImage src="resources/imgs/member-serial-notice.png" width={ppx(16)} height={ppx(16)} />
  </span>
);

interface RankMarkProps {
  name?: string;
  place: number;
  offset: number;
  isBig: boolean;
}

/** The place in a rank: under the rank's name or, without one, on a pennant. */
export function RankMark({ name, place, offset, isBig }: RankMarkProps) {
  const Tag = isBig ? BigRankTag : RankTag;
  return (
    <span className={css.rank} style={offset < 0 ? { right: ppx(-offset) } : { left: ppx(offset) }}>
      {name ? (
        <Tag rankName={name} rankNum={place} />
      ) : (
        <span className={`${css.pennant} ${place <= 3 ? css.gold : ""}`}>
          <span className={css.top}>TOP</span>
          {place > 99 ? "99+" : place}
        </span>
      )}
    </span>
  );
}
