/*
 * Shows one task of the day with its reward, its steps and a button whose text and look follow
 * from the status. A tap passes three gates in turn: a guest is asked to log in, a second tap has
 * to wait for the first, and then doTask pays out or leads on. When doTask reports a payment, the
 * row shows the task as paid at once, without waiting for the list to load again.
 */
import { observer } from "mobx-react-lite";
import { Fragment, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { DailyTask } from "../services/models.ts";
import { amountIn, buttonOf, PAID, progressOf } from "../services/tasks.ts";
import css from "./daily_task_item.module.css";
import { doTask } from "./do_task.tsx";
import { useReaderTap, useRefresh } from "./refresh.ts";

interface DailyTaskItemProps {
  item: DailyTask;
  /** The page was loaded for somebody who is logged in. */
  isUserLogin: boolean;
}

export const DailyTaskItem = observer(function DailyTaskItem({ item, isUserLogin }: DailyTaskItemProps) {
  const context = usePageContext();
  const refresh = useRefresh();
  const tap = useReaderTap(isUserLogin);
  const taps = useOneAtATime();
  /** Paid out since it was loaded. */
  const [paid, setPaid] = useState<DailyTask>();
  // Remembers the paid item itself, not a mere yes. As long as the same object is shown, its
  // status is replaced by PAID, even if the reload fails; once a reload brings a new object, the
  // comparison fails and the service's own status counts again.
  const { text, isFilled, isOff } = buttonOf(paid === item ? { ...item, status: PAID } : item);
  const progress = progressOf(item);
  // The log-in stays outside taps.run, so only the task itself turns the button off. For a reward,
  // doTask ends after the reload, which keeps the button off until then.
  const act = () =>
    void tap(() => taps.run(() => doTask({ task: item, context, refresh, onPaid: () => setPaid(item) })));
  // Reports the status as it was loaded, also while the button already shows the task as paid.
  const data = new ReportableData({ element: "taskicon", elementType: String(item.status), elementId: item.id });
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => (
        <li className={css.item}>
          <div className={css.task}>
            <h3>{item.name}</h3>
            <TaskRewardText desc={item.desc} />
            {!!item.stepDescriptions?.length && (
              <TaskItemSteps steps={item.stepDescriptions} current={item.stepStatusIndex} />
            )}
          </div>
          <div className={css.action}>
            <Button
              mode={isFilled ? "linear" : "outline"}
              skin="primary"
              width={ppx(100)}
              text={text}
              disabled={isOff || taps.isRunning}
              onTap={node.onTap(act)}
            />
            {progress && <p>{progress}</p>}
          </div>
        </li>
      )}
    </Reportable>
  );
});

function TaskRewardText({ desc }: { desc: string }) {
  const { before, amount, after } = amountIn(desc);
  return (
    <p className={css.reward}>
      {before}
      {amount && <b>{amount}</b>}
      {after}
    </p>
  );
}

/**
 * `current` is the number of steps that are done. With 2 of 3, steps 1 and 2 are marked, and so is
 * the arrow between them; the arrow before step 3 (i = 2) stays grey, as 2 < 2 is false. The text
 * of a step is its key, so the texts within a task must differ.
 */
const TaskItemSteps = ({ steps, current }: { steps: readonly string[]; current: number }) => (
  <ol className={css.steps}>
    {steps.map((step, i) => (
      <Fragment key={step}>
        {i > 0 && (
          <SvgIcon
            name="resources/icons/arrow-right-in.svg"
            width={ppx(4)}
            height={ppx(8)}
            color={i < current ? "var(--primary1)" : "var(--color4)"}
          />
        )}
        <li className={i < current ? css.reached : undefined}>
          <span className={css.place}>{i + 1}</span>
          {step}
        </li>
      </Fragment>
    ))}
  </ol>
);
