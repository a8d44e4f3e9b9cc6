import type { ReactNode } from "react";
import css from "./ranked_user.module.css";
import type { User, UserFields } from "./user.ts";
import { UserInfo } from "./user_info.tsx";

interface RankedUserProps {
  /** From 1. */
  rank: number;
  user: User;
  fields: UserFields;
  /** How much they gave, at the end of the row. */
  children: ReactNode;
  onTap: () => void;
}

/** A reader in a rank of those who gave most. */
export const RankedUser = ({ rank, children, ...line }: RankedUserProps) => (
  <UserInfo
    {...line}
    size="max"
    rankNum={rank}
    isTitle
    nameColor="var(--color1)"
    showDivider
    dividerIndent={42}
    dividerEndIndent={16}
    className={css.row}
    trailing={<span className={css.value}>{children}</span>}
  />
);
