import css from "./tag.module.css";

interface RankTagProps {
  rankName: string;
  rankNum: number;
}

/** What fits beside each other on a pennant. */
const CHARACTERS = 3.4;

/** A longer name is drawn narrower. */
const Name = ({ children }: { children: string }) => (
  <span className={css.name} style={{ scale: `${Math.min(1, CHARACTERS / children.length)} 1` }}>
    {children}
  </span>
);

/** A pennant with the name of a rank and the place in it. */
export const RankTag = ({ rankName, rankNum }: RankTagProps) => (
  <span className={css.rank}>
    <Name>{rankName}</Name>
    {rankNum}
  </span>
);

export const BigRankTag = ({ rankName, rankNum }: RankTagProps) => (
  <span className={`${css.rank} ${css.big}`}>
    <Name>{rankName}</Name>
    TOP{rankNum}
  </span>
);
