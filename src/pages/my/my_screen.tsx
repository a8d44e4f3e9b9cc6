import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { Page } from "#components/page/page.tsx";
import { Scroller } from "#components/scroller/scroller.tsx";
import { useMonitorPage } from "#core/http/monitor/monitor_page.tsx";
import { defaultOnError } from "#core/http/on_error.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useOfReader } from "#core/user/reader.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { DayNight } from "./components/day_night.tsx";
import { Membership } from "./components/membership.tsx";
import { MyGrid } from "./components/my_grid.tsx";
import { MyList } from "./components/my_list.tsx";
import { MyRect } from "./components/my_rect.tsx";
import { UserCard } from "./components/user_card.tsx";
import { MessageButton, SettingButton } from "./components/user_header.tsx";
import css from "./my_screen.module.css";
import { myStore } from "./services/my_store.ts";

/** What is known of the reader stays on the page, whatever a load comes to. */
const load = () => myStore.load().catch(defaultOnError);

/** The tab 我的: who the reader is, what they have, and the way to all that is theirs. */
export default observer(function MyScreen() {
  const timing = useMonitorPage();
  const hasUser = !!myStore.user;
  useEffect(() => {
    if (hasUser) timing?.report(true);
  }, [hasUser, timing]);
  const [visit, setVisit] = useState(0);
  /** A log-in elsewhere loads nothing here: the next look does. */
  const isSeen = useRef(true);
  useOfReader(async () => isSeen.current && (await myStore.load()), { about: visit, onFailure: defaultOnError });
  return (
    <Reportable data={new ReportableData({ eventType: "P", page: "user" })} isVisibleReporter>
      <Page
        color="var(--tertiaryBgColor1)"
        middleSpacing={0}
        leading={<SettingButton />}
        trailing={
          <div className={css.trailing}>
            <DayNight />
            {!myStore.isTeenMode && <MessageButton />}
          </div>
        }
      >
        <VisibilityWrapper
          onVisible={() => (isSeen.current = true)}
          onInvisible={() => (isSeen.current = false)}
          onRevisible={() => setVisit(visit + 1)}
        >
          <Scroller onLoad={load} autoload={false} isEmpty={false} noMore enablePullUp={false}>
            <div className={css.entries}>
              <UserCard />
              <Membership />
              <MyGrid />
              <MyRect />
              <MyList />
            </div>
          </Scroller>
        </VisibilityWrapper>
      </Page>
    </Reportable>
  );
});
