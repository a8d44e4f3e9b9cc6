import { type RefObject, useEffect, useRef } from "react";
import { ColorfulTitle } from "#components/module_title/colorful_title.tsx";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import type { RankRecord } from "#components/store_modules/models/rank_record.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { Color } from "#core/theme/string_color.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { encodeFull } from "#packages/kt_foundation/url.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./rank_names.module.css";
import { useShownRank } from "./use_shown_rank.ts";

export interface RankNamesProps {
  /** The strip that holds the ranks' books. */
  row: RefObject<HTMLDivElement | null>;
  ranks: readonly RankRecord[];
  /** The section's name in reports. */
  module?: string;
  actionTitle?: string;
  /** Absent: the action leads to the rank that is shown. */
  actionUrl?: string;
  /** With fewer than two the names are not shown. The selected name wears the two or the one that follow the first two. */
  colors: readonly Color[];
}

const addressOf = ({ tagId, subTagId, rankId }: RankRecord) =>
  `/rank?tagId=${tagId}&subTagId=${subTagId}&rankId=${rankId}`;

/** The names of ranks over the strip of their books: each leads to its own, and the one whose books show is large. */
export function RankNames({ row, ranks, module, actionTitle, actionUrl, colors }: RankNamesProps) {
  const navigate = useNavigate();
  const [shown, show] = useShownRank(row, ranks);
  const strip = useRef<HTMLSpanElement>(null);
  // The name of what shows can be seen, also among many.
  useEffect(() => {
    const name = strip.current?.children[shown] as HTMLElement | undefined;
    if (name) strip.current!.scrollLeft = name.offsetLeft - (strip.current!.clientWidth - name.offsetWidth) / 2;
  }, [shown]);
  const names = colors.length > 1 && ranks.length > 0 && (
    <span ref={strip} className={css.names}>
      {ranks.map(({ rankName }, i) => (
        <button key={i} type="button" className={css.name} aria-pressed={i === shown} onClick={() => show(i)}>
          {i === shown ? (
            <ColorfulTitle
              title={rankName}
              titleColors={colors.length === 2 ? colors : colors.slice(2)}
              titleSize={ppx(18)}
            />
          ) : (
            rankName
          )}
        </button>
      ))}
    </span>
  );
  if (!actionTitle) return <ModuleTitle title={names} />;

  const open = () => {
    const url = actionUrl || (ranks[shown] && addressOf(ranks[shown]));
    if (url) navigate(encodeFull(url));
  };
  return (
    <Reportable data={new ReportableData({ module, element: "seeall" })}>
      {(node) => (
        <ModuleTitle
          title={names}
          actionTitle={actionTitle}
          actionIcon="link"
          actionColor={colors.length === 3 ? colors[2] : undefined}
          onTapAction={node.onTap(open)}
        />
      )}
    </Reportable>
  );
}
