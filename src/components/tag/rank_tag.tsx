import css from "./tag.module.css";

interface RankTagProps {
  rankName: string;
  rankNum: number;
}

/** A pennant with the name of a rank and the place in it. */
export const RankTag = ({ rankName, rankNum }: RankTagProps) => (
  <span className={css.rank}>
    <span className={css.name}>{rankName}</span>
    {rankNum}
  </span>
);

export const BigRankTag = ({ rankName, rankNum }: RankTagProps) => (
  <span className={`${css.rank} ${css.big}`}>
    <span className={css.name}>{rankName}</span>
    TOP{rankNum}
  </span>
);
