import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { turnDayNight } from "../services/day_night.ts";
import css from "./day_night.module.css";

/** Sun and moon take so long, in milliseconds. */
const MOVEMENT = 800;
/** By then the browser has surely drawn a change, in milliseconds. */
const SET_OFF = 100;

/** The switch between day and night: one sets behind the horizon while the other rises. */
export const DayNight = observer(function DayNight() {
  const context = usePageContext();
  const switching = useOneAtATime();
  /** Sun and moon go ahead of the theme. */
  const [isAhead, setAhead] = useState(false);
  const { isDark } = ZqTheme.data;
  const [start, setStart] = useState(isDark);
  const isNight = isAhead ? !start : isDark;
  const turn = () =>
    switching.run(async () => {
      setStart(isDark);
      let moved: Promise<void> | undefined;
      await turnDayNight(context, () => {
        setAhead(true);
        moved = wait(MOVEMENT);
      });
      setAhead(false);
      await wait(SET_OFF); // after a refusal they turn back, and only what sets off during a turn moves
      await moved; // a second tap before that would turn the theme back
    });
  return (
    <Reportable data={new ReportableData({ pageId: "user", element: "tunnight" })}>
      {(node) => (
        <button type="button" className={css.button} onClick={node.onTap(() => void turn())}>
          <span className={`${css.sky} ${isNight ? css.night : ""} ${switching.isRunning ? css.turning : ""}`}>
            <ZqImage className={css.moon} src="resources/imgs/my_screen_moon.png" />
            <ZqImage className={css.sun} src="resources/imgs/my_screen_sun.png" />
            <span className={css.ground} />
            <ZqImage className={css.cloud} src="resources/imgs/my_screen_cloud.png" />
          </span>
          {isDark ? "进入日间" : "进入夜间"}
        </button>
      )}
    </Reportable>
  );
});
