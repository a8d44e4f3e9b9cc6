/*
 * Gathers the switches and clearing buttons that a developer uses on a running app. The theme
 * switch acts on ZqTheme directly, while the two proxy switches are given the storage keys they
 * work with. The clearing buttons start asynchronous work and do not wait for it, so the page
 * shows no sign of when it is done.
 */
import { observer } from "mobx-react-lite";
import { Application } from "#core/application.ts";
import { HiveDebugKeys, HiveDebugTtpWsKeys, HiveQuickReadKeys, HiveSwitchTabbarKeys } from "#core/storage/box_keys.ts";
import { HiveManager } from "#core/storage/hive_manager.ts";
import { ZqThemeData } from "#core/theme/data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { FeedCache } from "#pages/book_store_recommend/services/feed_cache.ts";
import { BookShelfManager } from "#pages/bookshelf/services/book_shelf_manager.ts";
import { SettingManager } from "#pages/bookshelf/services/setting_manager.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { DebugSwitch } from "../components/debug_switch.tsx";
import { DemoButton } from "../components/demo_button.tsx";
import { ProxySwitch } from "../components/proxy_switch.tsx";
import css from "./tools.module.css";

/**
 * Both marks lie in the app's box, which has to be awaited before anything can be deleted from it.
 */
async function cleanSwitchTabbar() {
  const box = await HiveManager.appBox;
  await box.delete(HiveSwitchTabbarKeys.checkOnceSwitchTabbarDateKey);
  await box.delete(HiveSwitchTabbarKeys.notFirstTimeSwitchTabbarUrlKey);
}
/**
 * The cache is opened by the reader's id, so that id has to be known first.
 */
const cleanFeed = async () => (await FeedCache.open(await ZqData.ktguid)).clear();
const cleanQuickReadOpenTime = async () => (await HiveManager.appBox).delete(HiveQuickReadKeys.hasShowedGuide);
const clearPreLoadStatus = () => SettingManager.delSetting();

/**
 * Each entry becomes a button with its name as label and key, and is also run by the last button,
 * so a new clearing needs only a line here. That last button starts them in this order without
 * waiting for one to end before the next.
 */
const CLEARINGS = {
  清除推荐列表内容: cleanFeed,
  清除打开快速阅读的标记: cleanQuickReadOpenTime,
  清除书架数据: BookShelfManager.clear,
  清除预装书状态: clearPreLoadStatus,
};

/** What an app's developer sets for the next start, and what they make the phone forget. */
export default observer(function Settings() {
  const context = usePageContext();
  // Read during the render and inside `observer`, so that a change of theme can redraw the switch;
  // the component keeps no copy of its own.
  const { isDark } = ZqTheme.data;
  // The two proxy switches differ only in their texts and keys. Each has its own key for being on
  // and its own for the address, so one can be changed without touching the other.
  return (
    <div className={css.tool}>
      <DebugSwitch
        label="黑夜模式"
        value={isDark}
        onTap={(isOn) => ZqTheme.setThemeData(isOn ? ZqThemeData.defaultDark() : ZqThemeData.defaultDay())}
      >
        黑夜模式
      </DebugSwitch>
      <ProxySwitch
        title="抓包代理"
        question="修改Proxy地址"
        isOpenKey={HiveDebugKeys.isProxyOpen}
        addressKey={HiveDebugKeys.proxy}
        usual={HiveDebugKeys.defaultProxy}
      />
      <ProxySwitch
        title="ttp ws"
        question="修改ttp ws"
        isOpenKey={HiveDebugTtpWsKeys.isWsOpen}
        addressKey={HiveDebugTtpWsKeys.proxy}
        usual={HiveDebugTtpWsKeys.defaultProxy}
      />
      <DemoButton label="清除跳转指定tab" onTap={() => void cleanSwitchTabbar()} />
      <DemoButton label="gotoBookstore" onTap={() => void Application.router.navigateTo(context, "/store")} />
      {Object.entries(CLEARINGS).map(([text, clear]) => (
        <DemoButton key={text} label={text} onTap={() => void clear()} />
      ))}
      <DemoButton label="一键清除以上全部" onTap={() => Object.values(CLEARINGS).forEach((clear) => void clear())} />
    </div>
  );
});
