import { nativeBridge } from "#core/channels/channels.ts";
import { Toast } from "#core/modal/toast.tsx";
import { Storage } from "#core/storage/storage.ts";
import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { getStoreProducts } from "#pages/membership/services/store_products.ts";
import { Try } from "../components/try.tsx";
import { call } from "./hibridge.tsx";
import css from "./tools.module.css";

const PATHS = {
  检测是否允许推送: "/notification/checkPermission",
  跳转到APP推送设置: "/notification/gotoSettings",
  获取SystemVersion: "/device/systemVersion",
  获取audioStatus: "/audio/permission/status",
  获取VersionCode: "/device/versionCode",
  获取Header中的DeviceInfo: "/device/header",
  请求录音权限: "/audio/permission/request",
  权限设置页面: "/permission/goSettings",
  检查是否包含权限: "/permission/checkPermission",
};
const FLAGS = {
  清除书城推荐tab偏好用户操作缓存: "isPreferenceModalShow",
  清除会员页挽留弹窗30天计时缓存: "lastTimeMark",
  清除输入框小红点缓存: "keyboardIsRed",
  清除用户拥有的表情的缓存: "usingEmojiList",
};

const midnight = (days = 0) => new Date(new Date().setHours(0, 0, 0, 0)).setDate(new Date().getDate() + days);
const reminder = { title: "日历提醒title", location: "日历提醒location" };
const day = () => ({ ...reminder, beginTime: midnight(), endTime: midnight(1) });
const { appChannel } = nativeBridge;

/** Calls one that the module itself has no use for. */
const invoke = appChannel.invoke.bind(appChannel) as (method: string, data?: unknown) => Promise<unknown>;

/** Buys a product of the app's store, for real. */
async function buy(path: string, id: string, more: object = {}) {
  const product = (await getStoreProducts()).findLast(({ productId }) => productId === id);
  if (!product) throw new Error(`the store has no ${id}`);
  await call(path, { productInfo: JSON.stringify({ ...JSON.parse(product.json), ...more }) });
  return "成功开通";
}
const MONTH = "/member/month/recharge";
const TRIAL = "com.velumarnew.continue.7daytrial.month";

/** Calls whose answers are shown. */
const CALLS: Record<string, () => Promise<unknown>> = {
  "AppChannel.isLogin": () => appChannel.invoke("login.isLogin", { fromPurchase: "0" }),
  添加日历提醒: () =>
    appChannel.invoke("calendar.add", {
      ...{ ...reminder, url: "zqreader://bookstore" },
      time: new Date().setHours(21, 0, 0, 0),
    }),
  删除日历提醒: () => invoke("calendar.remove", day()),
  日历提醒是否存在: () => appChannel.invoke("calendar.exist", day()),
  "AppChannel.getBookshelfBooks": () => invoke("bookshelf.books"),
  自动续费签约: () => buy("/member/contract/month/recharge", `${TRIAL}.first.1500zqb`),
  非自动续费签约: () => buy(MONTH, "com.velumarnew.month.first.800zqb"),
  老会员自动续费升级: () => buy(MONTH, `${TRIAL}.update.1500zqb`, { freeAmount: 1 }),
  baseUrl: () => ZqData.baseUrl,
  同步主工程数据: async () => {
    await ZqData.asyncData();
    return `appId:${await ZqData.appId}`;
  },
  拉取档位列表: async () => (await call("/member/product/conflist", { productType: "3000" })).data,
  ...Object.fromEntries(Object.entries(PATHS).map(([text, path]) => [text, async () => (await call(path)).data])),
};

async function show(ask: () => Promise<unknown>) {
  try {
    Toast.show(`result: ${JSON.stringify(await ask())}`, { line: 6, delay: 5 });
  } catch (error) {
    Toast.show(`err: ${error instanceof HiBridgeResult ? error.msg : error}`);
  }
}

/** The app's answers, one button each, and what the module keeps so that it happens once. */
export default function NativeBridge() {
  return (
    <div className={css.tool}>
      {Object.entries(CALLS).map(([text, ask]) => (
        <Try key={text} text={text} onTap={() => void show(ask)} />
      ))}
      {Object.entries(FLAGS).map(([text, key]) => (
        <Try key={text} text={text} onTap={() => void Storage.removeItem(key).then(() => Toast.show("已清除"))} />
      ))}
    </div>
  );
}
