import { asset } from "#core/asset.ts";
import css from "./tag.module.css";

interface RankTagProps {
  rankName: string;
  rankNum: number;
}

const badge = (name: string) => ({ background: `url("${asset(`resources/imgs/${name}.png`)}") center / 100% 100%` });

/** A pennant with the name of a rank and the place in it. */
export const RankTag = ({ rankName, rankNum }: RankTagProps) => (
  <span className={css.rank} style={badge("rank_badge")}>
    <span className={css.name}>{rankName}</span>
    {rankNum}
  </span>
);

export const BigRankTag = ({ rankName, rankNum }: RankTagProps) => (
  <span className={`${css.rank} ${css.big}`} style={badge("rank_badge_big")}>
    <span className={css.name}>{rankName}</span>
    TOP{rankNum}
  </span>
);
