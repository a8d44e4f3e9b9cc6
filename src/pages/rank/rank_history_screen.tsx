/*
 * Gives each month from pastMonths a tab, whose RankList asks for that month's issue through
 * monthId. The rank's name is used for the title alone, and the other props pass on to the lists
 * unchanged.
 */
import { useState } from "react";
import { Page } from "#components/page/page.tsx";
import { NormalTabifyTabs } from "#components/tabify/tabify.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { RankList } from "./components/rank_list.tsx";
import css from "./rank_history_screen.module.css";
import { pastMonths } from "./services/past_months.ts";

interface RankHistoryScreenProps {
  tagId: string;
  rankId: string;
  subTagId?: string;
  rankName?: string;
  rankNumIcon?: string;
  bookType: string;
}

/** A rank as it stood in each of the last six months. */
export default function RankHistoryScreen({ rankName = "", ...rank }: RankHistoryScreenProps) {
  // The link in rank_page.tsx puts an empty sub-tag id in its query when there is none. The `||`
  // below then falls back to the tag, where `??` would keep the empty id.
  const { tagId, subTagId } = rank;
  // Worked out once, so the tabs stay the same if the month turns while the page is open.
  const [months] = useState(() => pastMonths(new Date()));
  return (
    <Page title={`往期${rankName}`}>
      <div className={css.tabs}>
        <NormalTabifyTabs
          tabs={months.map(({ year, name, period }) => ({
            customBar: (
              <span className={css.month}>
                <small>{year}</small>
                {name}
              </span>
            ),
            scene: (
              <Reportable
                data={
                  new ReportableData({
                    page: "rank",
                    pageType: `${tagId}_pastperiod`,
                    pageId: subTagId || tagId,
                    extend1: { period },
                  })
                }
              >
                <RankList {...rank} monthId={period} />
              </Reportable>
            ),
          }))}
        />
      </div>
    </Page>
  );
}
