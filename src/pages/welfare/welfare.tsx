/*
 * Draws the welfare page, either as a main tab or under a header of its own. `WelfareBody` loads
 * through `loadWelfare`: page 1 brings the welfare info along with the first activities, later
 * pages bring activities alone. `Sections` turns that info into what stands on top, by the status
 * that `statusOf` gives. A "WelfareTaskUpdate" event and a return to the page both request a
 * refresh.
 */
import { useEffect } from "react";
import { StatusBar } from "#components/header/header.tsx";
import { isHome } from "#components/main_tabs/main_tabs.ts";
import { ModuleTitle } from "#components/module_title/module_title.tsx";
import { Page } from "#components/page/page.tsx";
import { LazyList, Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { hibridge } from "#core/channels/channels.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { NativeOverlayReplacer } from "#packages/page_stack/native_overlay_replacer.tsx";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { CountDownBanner } from "./components/count_down_banner.tsx";
import { DailyTaskList } from "./components/daily_task_list.tsx";
import { LoginBanner, QuickLoginBanner } from "./components/login_banner.tsx";
import { NewTreasureBox } from "./components/new_treasure_box.tsx";
import { PopularActivityCell } from "./components/popular_activity_cell.tsx";
import { RedpacketCard } from "./components/redpacket_card.tsx";
import { loadWelfare, statusOf } from "./services/load_welfare.ts";
import type { WelfareInfo } from "./services/models.ts";
import css from "./welfare.module.css";

/** What readers get for nothing: the main tab 福利, and a page of its own. */
export default function Welfare() {
  // The route's name decides, since the same component serves both places.
  const isTab = isHome(usePageContext().route.name);
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "welfare" })} isVisibleReporter>
      <NativeOverlayReplacer overlayNames={["tabBar"]}>
        {isTab ? (
          <div className={css.tab}>
            <StatusBar type="dark" />
            <WelfareBody />
          </div>
        ) : (
          <Page title="福利">
            <div className={css.page}>
              <WelfareBody />
            </div>
          </Page>
        )}
      </NativeOverlayReplacer>
    </Reportable>
  );
}

function WelfareBody() {
  // An `Activity` has no id field, hence "none" here and the index as key below.
  const { frame, items, first } = useScrollerList(loadWelfare, {
    idOf: "none",
    isOwn: true,
    isTimed: true,
  });
  const { controller } = frame;
  const refresh = () => void controller.requestRefresh({ needMove: false });
  // The function that `addListener` returns is the effect's cleanup. `refresh` is new on each
  // render but uses nothing except `controller`, so that is the only dependency.
  useEffect(() => hibridge.addListener("WelfareTaskUpdate", refresh), [controller]);
  // Undefined until page 1 has come, and then there is no lead. Tasks count as content too: with
  // no activities but one daily task the page isn't empty.
  const welfare = first?.welfare;
  const isUserLogin = welfare?.isUserLogin === 1;
  return (
    // What readers have done elsewhere counts when they come back.
    <VisibilityWrapper onRevisible={refresh}>
      <div className={css.body}>
        <Scroller
          {...frame}
          isEmpty={frame.isEmpty && !welfare?.everyDayTask?.length}
          lead={
            welfare && (
              <>
                <Sections welfare={welfare} />
                <RedpacketCard />
                {items.length > 0 && <ModuleTitle title="福利活动" />}
              </>
            )
          }
        >
          <LazyList items={items} itemSize={208}>
            {(item, i) => <PopularActivityCell key={i} item={item} isUserLogin={isUserLogin} />}
          </LazyList>
        </Scroller>
      </div>
    </VisibilityWrapper>
  );
}

function Sections({ welfare }: { welfare: WelfareInfo }) {
  const { newWelfareInfo: free, treasureBox, everyDayTask, isUserLogin } = welfare;
  // A login outranks the device's flags: with `isUserLogin` 1 and `isUserWithinNewPeriod` 1 the
  // countdown shows, whatever the phone has had before.
  switch (statusOf(welfare)) {
    case "IsNewLogin":
      return (
        <>
          <CountDownBanner countdown={free?.welfareExpiredCountdown ?? 0} dateNum={free?.welfareDurationDay} />
          <NewTreasureBox boxes={treasureBox?.boxList} />
        </>
      );
    case "IsNew":
      return <LoginBanner dateNum={free?.welfareDurationDay} />;
    // Nobody is logged in, but this device has had its welfare and is still within the new period.
    case "IsNewLogout":
      return <QuickLoginBanner />;
    default:
      // Readers who aren't logged in can land here too, for instance on a device past its new
      // period, so the list is told which it is.
      return <DailyTaskList items={everyDayTask} isUserLogin={isUserLogin === 1} />;
  }
}
