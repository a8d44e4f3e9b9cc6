import { observer } from "mobx-react-lite";
import { type CSSProperties, useEffect, useState } from "react";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { useOfReader } from "#core/user/reader.ts";
import { whoActs } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { ReadDuration } from "./read_duration.ts";
import css from "./read_duration_view.module.css";

const data = new ReportableData({ element: "readreward" });

/** Today's reading time, and what it brings. */
export const ReadDurationView = observer(function ReadDurationView() {
  const navigate = useNavigate();
  const [duration] = useState(() => new ReadDuration());
  useEffect(() => duration.start(), [duration]);
  const stay = (error: unknown) => ZqLogger.debug(`the reading time stays as it is: ${error}`);
  const [visit, setVisit] = useState(0);
  useOfReader(() => duration.load(), { about: visit, onFailure: stay });
  const open = async () => {
    if (await whoActs()) navigate("/my/readingDuration");
  };
  const isKnown = duration.isLoggedIn !== undefined;
  return (
    <VisibilityWrapper onRevisible={() => setVisit(visit + 1)}>
      <Reportable data={data}>
        {(node) => (
          <button type="button" className={css.block} onClick={node.onTap(open)}>
            {isKnown && (
              <>
                <Minutes duration={duration} />
                <Reward duration={duration} />
              </>
            )}
          </button>
        )}
      </Reportable>
    </VisibilityWrapper>
  );
});

const Minutes = observer(({ duration }: { duration: ReadDuration }) => {
  const { data, isCountingUp, isLoggedIn, minutes } = duration;
  const style = { "--readMinutes": minutes } as CSSProperties;
  return (
    <span className={css.time}>
      {isCountingUp ? <b className={css.counting} style={style} /> : <b>{isLoggedIn && !data ? "-" : minutes}</b>}
      分钟
    </span>
  );
});

const Reward = observer(({ duration }: { duration: ReadDuration }) => {
  const { data, hasReward, isCountingUp, isLoggedIn } = duration;
  if (!isLoggedIn) return <span className={css.text}>登录，阅读领奖</span>;
  if (!hasReward) return <span className={css.text}>{data?.needTimeStr}</span>;
  return (
    <span className={css.reward} data-moving={isCountingUp || undefined} onAnimationEnd={() => duration.endCountUp()}>
      领{data?.totalAmount ?? 0}墨柚币
    </span>
  );
});
