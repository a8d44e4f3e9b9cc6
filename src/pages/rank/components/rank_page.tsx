/*
 * Shows the books of one rank in one period, with Head passed to RankList as its lead. Becoming
 * visible writes the rank and period into LastSeen, where firstSelection finds them when the ranks
 * of another tag are first shown. Head changes nothing itself: a tap on the periods hands a new
 * Selection to onSelect, and the owner decides which page to show.
 */
import { use } from "react";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { withQuery } from "#packages/kt_foundation/url.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import type { RankPlace, Selection } from "../services/ranks.ts";
import { LastSeen } from "./last_seen.ts";
import { RankList } from "./rank_list.tsx";
import css from "./rank_page.module.css";

interface RankPageProps extends Selection {
  place: RankPlace;
  onSelect: (selection: Selection) => void;
}

/** One rank in one of its periods. */
export function RankPage({ place, rank, period, onSelect }: RankPageProps) {
  const { bookType, tagId, subTagId } = place;
  const { rankId = "", isShowScore, scoreIcon } = rank;
  // RankList tells authors from books by this value, so a rank that hides its score gets rows of
  // books whatever its scoreIcon says.
  const icon = isShowScore === 1 ? scoreIcon : undefined;
  // An empty sub-tag id falls back to the tag's id as well. Without a period the key is left out
  // of extend1.
  const data = new ReportableData({
    pageType: tagId,
    pageId: subTagId || tagId,
    extend1: { ranktype: bookType, ...(period && { period: period.periodId }) },
  });
  const lastSeen = use(LastSeen);
  // Writes into the shared object, so nothing renders again. A rank without periods overwrites the
  // remembered period with undefined.
  const remember = () => Object.assign(lastSeen, { rankId, periodId: period?.periodId });
  return (
    <Reportable data={data}>
      <VisibilityWrapper onVisible={remember}>
        <div className={css.page}>
          <RankList
            {...place}
            rankId={rankId}
            rankNumIcon={icon}
            rankPeriod={period?.periodId}
            lead={<Head place={place} rank={rank} period={period} icon={icon} onSelect={onSelect} />}
          />
        </div>
      </VisibilityWrapper>
    </Reportable>
  );
}

/** What the rank counts, with the ways to its other periods and its past issues. */
function Head({ place, rank, period, icon, onSelect }: RankPageProps & { icon?: string }) {
  const navigate = useNavigate();
  const { rankId, rankName = "", description, isPast, periodList } = rank;
  // Compares by identity, so the period must be an object from this rank's own list. Of three
  // periods the last leads to (2 + 1) % 3 = 0, and an unknown one, at -1, also leads to the first.
  // An empty list gives NaN and so undefined, but then the button that uses it is not drawn.
  const next = periodList[(periodList.indexOf(period!) + 1) % periodList.length];
  // The icon goes along so that the past issues show the same kind of rows.
  const openPast = () => {
    const { bookType, tagId, subTagId = "" } = place;
    const query = { bookType, subTagId, rankName, rankNumIcon: icon ?? "" };
    navigate(withQuery(`/rank/${tagId}/${rankId}/history`, query));
  };
  return (
    <div className={css.head}>
      <p className={css.description}>{period?.periodDesc || description}</p>
      {isPast === 1 && (
        <Reportable data={new ReportableData({ element: "wangqi" })}>
          {(node) => (
            <button type="button" className={css.past} onClick={node.onTap(openPast)}>
              往期
            </button>
          )}
        </Reportable>
      )}
      {periodList.length > 0 && (
        <button type="button" className={css.periods} onClick={() => onSelect({ rank, period: next })}>
          {periodList.map((other) => (
            <span key={other.periodId} className={other === period ? css.current : undefined}>
              {other.periodName}
            </span>
          ))}
        </button>
      )}
    </div>
  );
}
