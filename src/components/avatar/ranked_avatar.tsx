import { asset } from "#core/asset.ts";
import { Avatar } from "./avatar.tsx";
import css from "./ranked_avatar.module.css";

interface RankedAvatarProps {
  /** From 1 to 10. */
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
