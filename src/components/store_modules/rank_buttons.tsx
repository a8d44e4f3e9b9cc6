import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { type RankButton, rankUrl } from "./models/rank_record.ts";
import css from "./rank_buttons.module.css";

/** Under the books of a rank: the ways to more of them. */
export function RankButtons({ buttons }: { buttons: readonly RankButton[] }) {
  if (!buttons.length) return null;
  return (
    <div className={css.row}>
      {buttons.map((button, i) => (
        <ReportableLink
          key={i}
          url={rankUrl(button)}
          data={
            new ReportableData({
              element: "buttonrank",
              elementType: button.rankId,
              elementId: `${button.tagId ?? null}_${button.subTagId ?? null}`,
            })
          }
          className={css.button}
        >
          {button.title}
        </ReportableLink>
      ))}
    </div>
  );
}
