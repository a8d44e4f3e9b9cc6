/*
 * Tests doTask against events that come at awkward moments: taps, reloads and a change of reader.
 * The first test lets playOrders mix the moves and keeps a small service in memory, whose record
 * of payments is compared with what the page shows at the end. The second has the reader leave in
 * the middle of a single call. The fake IndexedDB is imported first, so that it is in place before
 * the other modules are evaluated.
 */
import "fake-indexeddb/auto";
import { expect, test, vi } from "vitest";
import { hibridge } from "#core/channels/channels.ts";
import { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { Toast } from "#core/modal/toast.tsx";
import { Latest } from "#core/store/latest.ts";
import { playOrders } from "#core/test_orders/play_orders.ts";
import { forgetReader, presentReader } from "#core/user/reader.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { doTask } from "./components/do_task.tsx";
import { api } from "./services/api.ts";
import { loadWelfare } from "./services/load_welfare.ts";
import { DailyTask } from "./services/models.ts";

// doTask shows its rewards and errors as toasts, which have no page to appear on here.
vi.spyOn(Toast, "show").mockImplementation(() => {});
vi.spyOn(Toast, "showCustom").mockImplementation(() => {});

test("whatever happens, a reward is asked for once with each tap, for the one who has tapped", () =>
  playOrders((world) => {
    // The service's memory, by reader. It is made within the callback, so nothing paid in one
    // world carries over to another.
    const isPaid: Record<string, boolean> = {};
    world.answer("/api/v2/welfareNew/getWelfareInfo", ({ reader }) => ({
      isUserLogin: reader === "0" ? 0 : 1,
      everyDayTask: [{ id: 1, status: isPaid[reader] ? 2 : 1 }],
    }));
    world.answer("/api/v1/activity/index", () => ({}));
    world.answer("/api/v1/mission/receive", ({ reader }) => {
      // Noted before the check, so that a request which is turned down counts as well: a second
      // one for the same tap must not go unseen.
      world.books.do(reader, "asked");
      if (isPaid[reader]) throw new Error("已领取");
      isPaid[reader] = true;
      return { rewards: [{ type: 1, number: 10 }] };
    });
    /** What the page shows: another reader sees nothing of it. */
    let shown: { reader: number; task?: DailyTask } = { reader: 0 };
    const latest = new Latest();
    const refresh = () =>
      latest.load(
        () => loadWelfare({ pageIndex: 1 }),
        ({ welfare }) => {
          // Kept together with the reader it was loaded for, as the tap has to know whose task it
          // sees.
          shown = { reader: presentReader(), task: welfare?.everyDayTask?.[0] };
        },
      );
    const taps = new OneAtATime();
    const tap = async () => {
      const { task, reader } = shown;
      // Another reader's task is not acted on; the tap only loads the page for the present one.
      if (!task || reader !== presentReader()) return refresh();
      if (world.reader === "0") return;
      // Only a task with status 1 leads to a request. It is written down before doTask runs, for
      // the reader of this moment, even if another one is there when the request goes out.
      if (task.status === 1) world.books.want(world.reader, "asked");
      await doTask({ task, context: world.page, refresh, onPaid() {} });
    };
    return {
      moves: { taps: () => taps.run(tap), "taps again": () => taps.run(tap) },
      async end() {
        await refresh();
        expect(shown.task?.status).toBe(isPaid[world.reader] ? 2 : 1);
      },
    };
  }));

test("the WeChat of a reader who leaves meanwhile is not tied to the next one", async () => {
  // The reader goes while the app is being asked, after follow has made its Actor. By the time the
  // id arrives, the actor is no longer present, and follow stops before it binds anything.
  vi.spyOn(hibridge, "ask").mockImplementation(async () => {
    forgetReader("logout");
    return { unionId: "1" };
  });
  const bind = vi.spyOn(api, "getBindInfo").mockRejectedValue(new Error("not asked for"));
  await doTask({
    task: DailyTask.fromJson({ id: 17, status: 0 }),
    context: {} as PageContext,
    refresh: vi.fn(),
    onPaid() {},
  });
  expect(bind).not.toHaveBeenCalled();
});
