import { reaction } from "mobx";
import { Application } from "#core/application.ts";
import { hibridge } from "#core/channels/channels.ts";
import { dioManager } from "#core/http/dio_manager.ts";
import { date, text } from "#core/model/decode.ts";
import { HiveSwitchTabbarKeys } from "#core/storage/box_keys.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { Latest } from "#core/store/latest.ts";
import { isToday } from "#packages/kt_foundation/date_time.ts";
import { withQuery } from "#packages/kt_foundation/url.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { GetWelfareStatus } from "#pages/welfare/services/get_welfare_status.ts";
import { connectivity } from "#platform/connectivity.ts";
import type { PageContext } from "#toolkit/page_context.ts";

const { checkOnceSwitchTabbarDateKey: DATE, notFirstTimeSwitchTabbarUrlKey: OTHER_URL } = HiveSwitchTabbarKeys;
const DEFAULT_URL = "/bookshelf";
/** So long after the main screen has come into sight it opens what it was opened for, in milliseconds. */
const OPENING_DELAY = 500;

const log = (line: string) => ZqLogger.debug(`[SwitchTabBarEveryDay]: ${line}`);

/** A tab URL that stays within the module. */
const staying = (url: string) => withQuery(url, { needPopToRoot: "false" });

const latest = new Latest();

/** Keeps where this reader's later openings lead. */
const learnOtherUrl = () =>
  latest.load(
    () => GetWelfareStatus.getWelfareStatus(),
    async ({ data }) => {
      const box = await HiveManager.appBox;
      if (data?.otherUrl) await box.put(OTHER_URL, staying(data.otherUrl));
    },
  );

/**
 * Chooses the tab that the main screen opens on: the first opening of a day leads to the URL that the service names
 * for it, a later one to the other URL, kept from before.
 */
export class DailyFirstTab {
  #isReporting = false;
  #hasSwitchedToday = false;
  #hasFailed = false;
  /** The reader has begun with something, or the app has opened it for them: another tab would take it away. */
  #isInUse = false;
  #isOver = false;

  constructor(readonly context: PageContext) {}

  /** `url` is what the screen was opened for; it takes the place of the daily rule. Gives the function that ends it. */
  start(url: string | undefined) {
    const reload = () => void this.reloadSecondUrl();
    const use = () => (this.#isInUse = true);
    addEventListener("pointerdown", use, { capture: true, once: true });
    const ends = [
      () => removeEventListener("pointerdown", use, { capture: true }),
      hibridge.addListener("PopToRoot", use),
      hibridge.addListener("login", reload),
      hibridge.addListener("logout", reload),
      url ? this.#openSoon(url) : this.#followNetwork(),
    ];
    return () => {
      this.#isOver = true;
      for (const end of ends) end();
    };
  }

  #openSoon(url: string) {
    const timer = setTimeout(() => this.#open(url), OPENING_DELAY);
    return () => clearTimeout(timer);
  }

  #followNetwork() {
    const frame = requestAnimationFrame(() => void this.switchTabbarEveryDay());
    const unfollow = reaction(connectivity, (kind) => kind !== "none" && void this.switchTabbarEveryDay());
    return () => {
      cancelAnimationFrame(frame);
      unfollow();
    };
  }

  async switchTabbarEveryDay() {
    if (this.#hasSwitchedToday) return log("当日已自动切换过tabbar");
    if (this.#isReporting) return log("正在上报设备信息");
    if (this.#hasFailed) {
      log("设备信息上报失败，重新上报设备信息+获取当日首开和非首开的url，并切换到首开的url");
      return this.#switchForTheFirstTime();
    }
    this.#isReporting = true;
    const box = await HiveManager.appBox.finally(() => (this.#isReporting = false));
    const last = box.getIfReady(DATE, date);
    if (!last || !isToday(last)) return this.#switchForTheFirstTime();
    const url = box.getIfReady(OTHER_URL, text.or(DEFAULT_URL));
    log(`设备当日非首开，切换至otherUrl: ${url}`);
    if (!this.#isInUse) this.#open(url);
    this.#hasSwitchedToday = true;
    await dioManager.reportDevice.postDeviceInfo();
  }

  async #switchForTheFirstTime() {
    this.#isReporting = true;
    try {
      await dioManager.reportDevice.postDeviceInfo();
      const { data: { firstUrl, otherUrl } = {} } = await GetWelfareStatus.getWelfareStatus();
      const url = firstUrl ? staying(firstUrl) : DEFAULT_URL;
      log(`设备上报成功，firstUrl: ${url}, otherUrl: ${otherUrl}`);
      log(`设备当日首开，切换至firstUrl: ${url}`);
      if (!this.#isInUse) this.#open(url);
      const box = await HiveManager.appBox;
      await box.put(DATE, new Date());
      await learnOtherUrl();
      this.#hasFailed = false;
      this.#hasSwitchedToday = true;
    } catch (error) {
      this.#hasFailed = true;
      log(`设备上报失败，错误信息：${error}`);
    } finally {
      log("触发客户端签到弹窗");
      void hibridge.invoke("/everyday/checkin");
      this.#isReporting = false;
    }
  }

  /** Another user has another URL. */
  async reloadSecondUrl() {
    try {
      const box = await HiveManager.appBox;
      await box.delete(OTHER_URL);
      await learnOtherUrl();
    } catch (error) {
      log(`设备上报失败，错误信息：${error}`);
    }
  }

  #open(url: string) {
    if (!this.#isOver) void Application.router.navigateTo(this.context, url);
  }
}
