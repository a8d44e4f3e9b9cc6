import { asset } from "#core/asset.ts";
import { Avatar } from "./avatar.tsx";
import css from "./ranked_avatar.module.css";

interface RankedAvatarProps {
  /** From 1 to `RankedAvatar.most`. */
  rank: number;
  avatarUrl?: string;
  pendantUrl?: string;
}

/** One of the best fans of a book or a character, with their place. */
export const RankedAvatar = ({ rank, ...avatar }: RankedAvatarProps) => (
  <span className={css.fan}>
    <Avatar size={32} {...avatar} />
    <img src={asset(`resources/imgs/book_fans_top${rank}.png`)} alt="" />
  </span>
);
/** So many places have a badge, and a row holds no more. */
RankedAvatar.most = 10;
