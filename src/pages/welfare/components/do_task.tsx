import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { defaultOnError } from "#core/http/on_error.ts";
import { Toast } from "#core/modal/toast.tsx";
import { Actor } from "#core/user/user.ts";
import { within } from "#packages/kt_foundation/within.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { api } from "../services/api.ts";
import { type DailyTask, UnionId } from "../services/models.ts";
import { DONE, OPEN } from "../services/tasks.ts";
import { taskGuideConfig } from "../task_config/guides.ts";
import { isToBeShown, showGuide } from "../task_config/task_guide.tsx";
import { RewardModal, tellNoReward } from "./reward_modal.tsx";

/** Follow the service's account on WeChat; have the app remind of the check-in. */
const [FOLLOW, REMIND] = ["17", "18"];
const ACCOUNT = "墨柚读书";
/** So long, in milliseconds, another tap is a mistake. Who leaves WeChat halfway may tap again: the app may never tell. */
const IN_APP = 3000;

interface Tapped {
  task: DailyTask;
  context: PageContext;
  /** Loads the tasks anew. */
  refresh: () => Promise<unknown>;
  /** Told of a reward before that: the tasks may not load, or only with those of the next tap. */
  onPaid: () => void;
}

const open = ({ context, task: { actionUrl } }: Tapped) =>
  void Application.router.navigateTo(context, actionUrl || "/bookshelf");

/** The reward is paid out once: the button stays off until it is known what is left. */
async function receive({ task, context, refresh, onPaid }: Tapped) {
  const received = await api.getReceiveInfo(task.id).catch(tellNoReward);
  if (received) onPaid();
  const reward = received?.data.rewards.find(({ number }) => number > 0);
  if (reward) Toast.showCustom(<RewardModal {...reward} />, { context });
  await refresh();
}

async function remind({ refresh }: Tapped) {
  try {
    await hibridge.invoke("/check/remind/open");
  } catch (error) {
    return ZqLogger.debug(`no reminder: ${error}`); // the app has said why
  }
  await refresh();
}

/** Browsers take a text for the clipboard only within a tap. */
const copyName = () =>
  void navigator.clipboard?.writeText(ACCOUNT).catch((error) => ZqLogger.error(`nothing was copied: ${error}`));

/** First the reader's WeChat is tied to them, then they follow the account there. */
async function follow({ task, context, refresh }: Tapped) {
  if (task.stepStatusIndex === 0) {
    const actor = new Actor();
    const known = await hibridge.ask("/wechat/unionId", UnionId).catch((error) => {
      ZqLogger.error(`no WeChat: ${error}`);
      Toast.show("关联微信失败，请稍后再试");
    });
    const bound = known && actor.isPresent && (await api.getBindInfo(known.unionId).catch(defaultOnError));
    if (!bound) return;
    void refresh();
    if (bound.data.isInPublicAccount === 1) return;
  }
  if (!(await showGuide(context, taskGuideConfig[FOLLOW]!, copyName))) return;
  await hibridge.invoke("/wechat/open").catch((error) => {
    ZqLogger.error(`WeChat did not open: ${error}`);
    Toast.show("关注公众号失败，请稍后再试");
  });
}

/** Pays out what has been earned; else leads the reader to where the task is done, and shows them before how. */
export async function doTask(tapped: Tapped) {
  const { id, status } = tapped.task;
  if (status === DONE) return receive(tapped);
  if (status !== OPEN) return;
  if (id === REMIND) return within(IN_APP, remind(tapped));
  if (id === FOLLOW) return within(IN_APP, follow(tapped));
  const guide = taskGuideConfig[id];
  const goes = !guide || !(await isToBeShown(id, guide)) || (await showGuide(tapped.context, guide));
  if (goes) open(tapped);
}
