import { ZqImage } from "#components/image/image.tsx";
import { openMedal } from "#components/medal_dialog/medal_dialog.tsx";
import { Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Loading } from "#core/modal/loading.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { api, type MedalItem } from "../services/api.ts";
import css from "./my_medals.module.css";

/** All that the wall shows. */
const PAGE = 25;

/** The reader's medals, among those that there are. */
export function MyMedals() {
  const { frame, items, first } = useScrollerList(({ pageIndex }) => api.getMedalList(pageIndex, PAGE), {
    idOf: (medal) => medal.badgeLogo,
    isTimed: true,
  });
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "badge" })} isVisibleReporter>
      <div className={css.tab}>
        <Scroller
          {...frame}
          enablePullDown={false}
          enablePullUp={false}
          lead={<Counts own={first?.ownAmount ?? "-"} total={first?.totalAmount ?? "-"} />}
        >
          <div className={css.medals}>
            {items.map((medal) => (
              <Medal key={medal.badgeLogo} medal={medal} />
            ))}
          </div>
        </Scroller>
        <p className={css.rule}>所有勋章统计规则自2017年11月9号开始计算</p>
      </div>
    </Reportable>
  );
}

const Counts = ({ own, total }: Record<"own" | "total", number | string>) => (
  <div className={css.counts}>
    <p>当前已获得</p>
    <p>
      <span className={css.own}>{own}</span>/{total}
    </p>
  </div>
);

function Medal({ medal: { badgeLogo, badgeName, coverUrl, isValid } }: { medal: MedalItem }) {
  const context = usePageContext();
  const taps = useOneAtATime();
  const open = async () => {
    const detail = await Loading.during(context, api.getMedalDetail(badgeLogo)).catch(defaultOnError);
    if (!detail) return;
    const canShare = detail.data.curLv !== 0;
    await openMedal(context, detail.data, undefined, { canShare, closeOnTapBackdrop: true });
  };
  return (
    <button type="button" className={css.medal} onClick={() => isValid === 1 && void taps.run(open)}>
      <ZqImage className={css.picture} src={coverUrl} fit="contain" />
      {badgeName}
    </button>
  );
}
