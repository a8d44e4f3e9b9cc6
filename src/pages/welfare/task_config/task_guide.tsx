import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { int } from "#core/model/decode.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { wait } from "#packages/kt_foundation/wait.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import type { Guide, GuideStep } from "./guides.ts";
import css from "./task_guide.module.css";

/** The guide is away before anything else opens. */
const PAUSE = 500;
/** Longer titles are set smaller. */
const SHORT = 10;

/** Whether a guide is still to be shown. A showing is counted before it is seen. */
export async function isToBeShown(id: string, { timesInfinity }: Guide) {
  if (timesInfinity) return true;
  const box = await HiveManager.taskGuideBox;
  const key = Number(id);
  if (box.getIfReady(key, int.or(0)) > 0) return false;
  void box.put(key, 1);
  return true;
}

/** Shows where a task is done. Gives whether the reader goes there; `onGo` runs within their tap. */
export async function showGuide(context: PageContext, guide: Guide, onGo?: () => void) {
  const view = ({ close }: PageContext) => {
    const go = () => {
      onGo?.();
      close(true);
    };
    return <TaskItemGuide guide={guide} onTap={go} />;
  };
  const goes = await Modal.dialog<boolean>(view, context, { label: guide.title });
  if (goes) await wait(PAUSE);
  return !!goes;
}

const TaskItemGuide = ({ guide: { title, steps }, onTap }: { guide: Guide; onTap: () => void }) => (
  <div className={css.guide}>
    <h2 className={title.length > SHORT ? css.long : undefined}>{title}</h2>
    <div className={css.steps}>
      {steps.map((step) => (
        <Step key={step.desc} {...step} />
      ))}
    </div>
    <Button mode="linear" skin="primary" width={ppx(120)} text="去完成" onTap={onTap} />
  </div>
);

const Step = ({ desc, imgSource, imgHeight = 0 }: GuideStep) => (
  <>
    <p>{desc}</p>
    {imgSource && <ZqImage src={imgSource} width={ppx(200)} height={ppx(imgHeight)} />}
  </>
);
