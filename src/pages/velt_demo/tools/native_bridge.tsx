/*
 * Lays out one button for each thing that can be asked of the app. Behind each button is an Ask, a
 * function that does the work and resolves with the text to show. `run` calls it and puts that
 * text, or the error, into a toast. Most rows get their Ask from a factory such as `forget`, `buy`
 * or `ask`, which takes its arguments when the module loads and does nothing until the tap.
 */
import { Book } from "#components/book_item/book.ts";
import { nativeBridge } from "#core/channels/channels.ts";
import { OneAtATime } from "#core/debounce/one_at_a_time.ts";
import { baseUrl, dioHeaders } from "#core/http/interceptors.ts";
import { Toast } from "#core/modal/toast.tsx";
import { StorageKeys } from "#core/storage/box_keys.ts";
import { Storage } from "#core/storage/storage.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { hideKey } from "../services/hide_key.ts";
import { getProducts, reasonOf } from "../services/store.ts";
import { call } from "./hibridge.tsx";
import css from "./tools.module.css";

const { appChannel } = nativeBridge;
/** So long a payment is waited for, in milliseconds. */
const PATIENCE = 60_000;

/** Gives what is to be told of the app's answer; nothing: nothing is. */
type Ask = () => Promise<string | undefined>;

/**
 * A text is passed on as it is, since JSON.stringify would put quotes around it.
 */
const shown = (answer: unknown) => (typeof answer === "string" ? answer : JSON.stringify(answer));

const forget =
  (...keys: string[]): Ask =>
  async () => {
    // Read at the tap and not when the row is made, so it belongs to the reader of that moment.
    const reader = (await ZqData.ktguid) ?? "";
    // For key "k" and reader "7" this removes "k" and "7k". With no reader both names are "k",
    // which is harmless.
    await Storage.removeItems(keys.flatMap((key) => [key, reader + key])); // some are kept for each reader
    return "已清除";
  };

/**
 * Start of the day, `days` from today, in milliseconds. setDate rolls over the month: on 31
 * January, `midnight(1)` asks for day 32 and gets 1 February. Counting calendar days instead of 24
 * hours keeps to midnight when the clocks change.
 */
const midnight = (days = 0) => new Date(new Date().setHours(0, 0, 0, 0)).setDate(new Date().getDate() + days);
const reminder = { title: "日历提醒title", location: "日历提醒location" };
/**
 * A function, so that the range is worked out at each tap and does not go stale while the page
 * stays open. It runs from midnight to midnight and so takes in the 21:00 that `remind` uses.
 */
const today = () => ({ ...reminder, beginTime: midnight(), endTime: midnight(1) });
const remind: Ask = async () => {
  await appChannel.invoke("calendar.add", {
    ...reminder,
    url: "zqreader://bookstore",
    time: new Date().setHours(21, 0, 0, 0),
  });
  return "添加日历提醒成功";
};

/**
 * Turns a rejection into its reason, as an ordinary answer. `run` then shows that text and does
 * not come to its own catch.
 */
const trade =
  (deal: () => Promise<string>): Ask =>
  () =>
    deal().catch(reasonOf);

/**
 * One guard for the whole module, shared by all the rows that buy, and not one for each product.
 */
const payments = new OneAtATime();

/** Buys a product of the app's store, for real, and once however often it is tapped. */
const buy =
  (path: string, id: string, done: string, more: object = {}): Ask =>
  async () => {
    // Stays undefined if the guard does not run the function below; `run` then shows no toast for
    // that tap.
    let result: string | undefined;
    await payments.run(async () => {
      result = await trade(async () => {
        // Fetched again for each purchase, so the product sent is the one the store has now. Of
        // several with the same id the last is taken.
        const product = (await getProducts()).findLast(({ productId }) => productId === id);
        if (!product) return `没有档位 ${id}`;
        // `more` goes over the product's own fields: the upgrade row sets `freeAmount` to 1 this
        // way.
        const productInfo = JSON.stringify({ ...product, ...more });
        // The signal is made here, so the 60 seconds do not include the time spent fetching the
        // products.
        await call(path, { productInfo }, AbortSignal.timeout(PATIENCE));
        return done;
      })();
    });
    return result;
  };
const MONTH = "/member/month/recharge";
/**
 * Only the beginning of an id; the rows append the rest, and the result must equal a `productId`
 * of the store.
 */
const TRIAL = "com.velumarnew.continue.7daytrial.month";

const ask =
  (path: string): Ask =>
  async () => {
    ZqLogger.debug(path);
    const result = `hibridge invoke result: ${shown((await call(path)).data)}`;
    ZqLogger.debug(result);
    return result;
  };

const synchronise: Ask = async () => {
  await ZqData.asyncData();
  Toast.show("同步数据完成");
  return `appId:${await ZqData.appId}`;
};

/**
 * Drawn in this order. A label may occur twice, which is why the buttons take their index as key.
 */
const ROWS: [string, Ask][] = [
  ["展示Velt Debug日志(内存中)", async () => void ZqLogger.debug("debug.memory")],
  ["AppChannel.isLogin", async () => `result:${await appChannel.invoke("login.isLogin")}`],
  [
    "AppChannel.getBookshelfBooks",
    async () => {
      const answer = await appChannel.invoke("bookshelf.books");
      const { books } = answer as { books: unknown };
      // The books may come as a JSON text or already parsed. The decoded ones go to the console,
      // while the toast shows the answer as it came.
      console.log("books:", Book.multipleDecode(typeof books === "string" ? JSON.parse(books) : books));
      return `results:${shown(answer)}`;
    },
  ],
  ["清除书城推荐tab偏好用户操作缓存", forget(StorageKeys.isPreferenceDone)],
  ["清除会员页挽留弹窗30天计时缓存", forget(StorageKeys.lastDetainment)],
  ["清除输入框小红点缓存", forget("keyboardIsRed", StorageKeys.newestPack)],
  ["清除用户拥有的表情的缓存", forget(StorageKeys.emoticons)],
  ["拉取档位列表", trade(() => getProducts().then(() => "档位信息获取成功"))],
  ["自动续费签约", buy("/member/contract/month/recharge", `${TRIAL}.first.1500zqb`, "成功开通自动续费会员")],
  ["非自动续费签约", buy(MONTH, "com.velumarnew.month.first.800zqb", "成功开通非自动续费会员")],
  ["老会员自动续费升级", buy(MONTH, `${TRIAL}.update.1500zqb`, "成功升级到新会员", { freeAmount: 1 })],
  ["添加日历提醒", remind],
  ["添加日历提醒", remind], // what becomes of two that are the same
  ["删除日历提醒", () => appChannel.invoke("calendar.remove", today()).then(() => "删除日历提醒成功")],
  [
    "日历提醒是否存在",
    async () => ((await appChannel.invoke("calendar.exist", today())) ? "存在日历提醒" : "不存在日历提醒"),
  ],
  ["检测是否允许推送", ask("/notification/checkPermission")],
  ["跳转到APP推送设置", ask("/notification/gotoSettings")],
  ["获取SystemVersion", ask("/device/systemVersion")],
  ["获取audioStatus", ask("/audio/permission/status")],
  ["获取VersionCode", ask("/device/versionCode")],
  ["获取Header中的DeviceInfo", ask("/device/header")],
  ["请求录音权限", ask("/audio/permission/request")],
  ["权限设置页面", ask("/permission/goSettings")],
  ["检查是否包含权限", ask("/permission/checkPermission")],
];

async function run(ask: Ask) {
  try {
    const text = await ask();
    // An Ask that resolves with undefined or an empty text ends silently.
    if (text) Toast.show(text, { line: 6 });
  } catch (error) {
    Toast.show(`err:${error}`);
  }
}

/** What the app answers, one button each, where the service lies, and what was sent to it first. */
export default function NativeBridge() {
  const button = ([text, ask]: (typeof ROWS)[number], i: number) => (
    <DemoButton key={i} label={text} onTap={() => void run(ask)} />
  );
  // The first entry of `dioHeaders` is split at the semicolons, one paragraph for each part. The
  // lookbehind leaves the name standing and shortens only the value: `ktkey=abcdef` is shown as
  // `ktkey=abc…`.
  return (
    <div className={css.tool}>
      {button(["同步主工程数据", synchronise], -1)}
      <p>baseUrl={baseUrl || "null"}</p>
      {dioHeaders[0]?.split(";").map((part, i) => (
        <p key={i}>{part.trim().replace(/(?<=ktkey=).+/, hideKey)}</p>
      ))}
      {ROWS.map(button)}
    </div>
  );
}
