/*
 * Lists the day's tasks under a header, at first only the top few, and the rest after a tap on the
 * button below. The rows, that button and the header's link to the records all go through
 * useReaderTap, so on a page loaded for a guest each of them leads to the log-in instead. Which
 * tasks are listed, and in which order, is left to shownTasks; the component only cuts its result.
 */
import { useState } from "react";
import { usePictureUrl } from "#components/book_cover/cover_address.ts";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { DailyTask } from "../services/models.ts";
import { PAID, shownTasks } from "../services/tasks.ts";
import { DailyTaskItem } from "./daily_task_item.tsx";
import css from "./daily_task_list.module.css";
import { useReaderTap } from "./refresh.ts";

/** So many tasks show before the reader wants to see the others. */
const FIRST = 4;

interface DailyTaskListProps {
  items?: readonly DailyTask[];
  isUserLogin: boolean;
}

/** The day's tasks, and what they bring. */
export function DailyTaskList({ items, isUserLogin }: DailyTaskListProps) {
  // Goes one way: nothing folds the list again while the component stays mounted, and a reload
  // that keeps it mounted leaves it open.
  const [expanded, setExpanded] = useState(false);
  const tap = useReaderTap(isUserLogin);
  const tasks = shownTasks(items);
  // Counts only hidden tasks whose reward is still to be had. Of seven tasks, the last three are
  // hidden; if one of them is PAID, the button says 2. Unpaid tasks among the first four are not
  // counted, as the reader sees them already.
  const left = tasks.slice(FIRST).filter(({ status }) => status !== PAID).length;
  return (
    <section className={css.card}>
      <DailyTaskHeader isUserLogin={isUserLogin} />
      <ul>
        {(expanded ? tasks : tasks.slice(0, FIRST)).map((task) => (
          <DailyTaskItem key={task.id} item={task} isUserLogin={isUserLogin} />
        ))}
      </ul>
      {tasks.length > 0 && !expanded && (
        <Reportable data={new ReportableData({ element: "moretask" })}>
          {(node) => (
            <button type="button" className={css.more} onClick={node.onTap(() => void tap(() => setExpanded(true)))}>
              还有{left}个福利任务待领取
              <SvgIcon name="resources/icons/arrow_expanded.svg" width={ppx(8)} height={ppx(6)} />
            </button>
          )}
        </Reportable>
      )}
    </section>
  );
}

/**
 * The address of the scene picture comes from a hook called within the markup. No early return may
 * go before it, and that picture may not become conditional, or the order of hooks would change
 * between renders.
 */
function DailyTaskHeader({ isUserLogin }: { isUserLogin: boolean }) {
  const navigate = useNavigate();
  const tap = useReaderTap(isUserLogin);
  const openRecords = () => navigate("/dailyTask/history");
  return (
    <header className={css.header}>
      <ZqImage className={css.scene} src={usePictureUrl("/boss/4863_welfare_daily_task_header.png")} />
      <h2 aria-label="每日任务">
        <ZqImage src="resources/imgs/welfare_daily_task.png" width={ppx(100)} height={ppx(30)} />
      </h2>
      <ZqImage src="resources/imgs/welfare_daily_task_update.png" width={ppx(100)} height={ppx(20)} />
      <button type="button" aria-label="任务记录" onClick={() => void tap(openRecords)}>
        <ZqImage src="resources/imgs/welfare_task_record.png" width={ppx(76)} height={ppx(20)} />
      </button>
      <ZqImage className={css.pet} src="resources/imgs/welfare_daily_task_header_pet.png" />
    </header>
  );
}
