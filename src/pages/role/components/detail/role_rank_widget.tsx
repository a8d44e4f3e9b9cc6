/*
 * Shows three figures of a character side by side: fans, popularity and place in a rank. All three
 * are drawn by the same small cell, and only the last sits in a button, which opens the rank of
 * the character's type. A character without a place gets a dimmed text there instead of a number.
 */
import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { RoleDetail } from "../../services/models.ts";
import { rankName } from "../looks.ts";
import css from "./role_detail_header.module.css";

interface ItemRankProps {
  icon: string;
  label: string;
  /**
   * Text and not a number, because the place is passed as "NO.3" and a missing place as a word.
   */
  count?: string;
  unit?: string;
  isDim?: boolean;
}

/**
 * The unit has a smaller part of its own after the count and is left out when there is none. isDim
 * changes only the style of the count, not that of the label.
 */
const ItemRankWidget = ({ icon, label, count, unit, isDim = false }: ItemRankProps) => (
  <span className={css.figure}>
    <ZqImage src={`resources/imgs/role_icon_role_${icon}.png`} width={ppx(36)} height={ppx(36)} />
    <span>
      <span className={css.label}>{label}</span>
      <span className={isDim ? css.dim : css.count}>
        {count}
        {unit && <span className={css.unit}>{unit}</span>}
      </span>
    </span>
  </span>
);

/** How loved a character is. The place leads to its rank. */
export function RoleRankWidget({ role: { fans, popular, roleRank, rankType } }: { role: RoleDetail }) {
  // A roleRank of 0 counts as no place, just like a missing one. With roleRank 3 and rankType 1
  // the cell reads 男主榜 and NO.3; without a place its label and count read on as one phrase, 暂未上榜.
  const navigate = useNavigate();
  const open = () => navigate(`/role/rank/${rankType}?timeType=2`);
  return (
    <div className={css.figures}>
      <ItemRankWidget icon="fans" label="粉丝" {...fans} />
      <span className={css.line} />
      <ItemRankWidget icon="bean" label="人气值" {...popular} />
      <span className={css.line} />
      <Reportable data={new ReportableData({ element: "rolerank" })}>
        {(node) => (
          <button type="button" onClick={node.onTap(open)}>
            {roleRank ? (
              <ItemRankWidget icon="rank" label={rankName(rankType)} count={`NO.${roleRank}`} />
            ) : (
              <ItemRankWidget icon="rank" label="暂未" count="上榜" isDim />
            )}
          </button>
        )}
      </Reportable>
    </div>
  );
}
