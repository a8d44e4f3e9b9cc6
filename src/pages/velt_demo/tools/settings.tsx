import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Switcher } from "#components/switcher/switcher.tsx";
import { Application } from "#core/application.ts";
import { HiveDebugKeys, HiveDebugTtpWsKeys, HiveQuickReadKeys, HiveSwitchTabbarKeys } from "#core/io/box_keys.ts";
import { HiveManager } from "#core/io/hive_manager.ts";
import { Toast } from "#core/modal/toast.tsx";
import { ZqThemeData } from "#core/theme/data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { ZqData } from "#packages/zq_data/zq_data.ts";
import { FeedCache } from "#pages/book_store_recommend/services/feed_cache.ts";
import { BookShelfManager } from "#pages/bookshelf/services/book_shelf_manager.ts";
import { TableBook } from "#pages/bookshelf/services/db/table_book.ts";
import { SettingManager } from "#pages/bookshelf/services/setting_manager.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { Try } from "../components/try.tsx";
import css from "./tools.module.css";

async function cleanSwitchTabbar() {
  const box = await HiveManager.appBox;
  await box.delete(HiveSwitchTabbarKeys.checkOneceSwitchTabbarDateKey);
  await box.delete(HiveSwitchTabbarKeys.notFirstTimeSwitchTabbarUrlKey);
}
const cleanFeed = async () => (await FeedCache.open((await ZqData.ktguid) ?? "")).clear();
const cleanQuickReadOpenTime = async () => (await HiveManager.appBox).delete(HiveQuickReadKeys.hasShowedGuide);
/** Every shelf is empty, and comes back from the service with its reader. */
async function clearTableDataAndSyncTime() {
  await TableBook.clear();
  await SettingManager.forgetSyncTimes();
  await BookShelfManager.initBookShelf();
}
const clearPreLoadStatus = () => SettingManager.delSetting();

const CLEARINGS = {
  清除推荐列表内容: cleanFeed,
  清除打开快速阅读的标记: cleanQuickReadOpenTime,
  清除书架数据: clearTableDataAndSyncTime,
  清除预装书状态: clearPreLoadStatus,
};

/** What an app's developer sets for the next start, and what they make the phone forget. */
export default observer(function Settings() {
  const context = usePageContext();
  const { isDark } = ZqTheme.data;
  return (
    <div className={css.tool}>
      <p className={css.switch}>
        黑夜模式
        <Switcher
          label="黑夜模式"
          value={isDark}
          onTap={(isOn) => ZqTheme.setThemeData(isOn ? ZqThemeData.defaultDark() : ZqThemeData.defaultDay())}
        />
      </p>
      <ProxySwitch
        title="抓包代理"
        isOpenKey={HiveDebugKeys.isProxyOpen}
        addressKey={HiveDebugKeys.proxy}
        usual={HiveDebugKeys.defaultProxy}
      />
      <ProxySwitch
        title="ttp ws"
        isOpenKey={HiveDebugTtpWsKeys.isWsOpen}
        addressKey={HiveDebugTtpWsKeys.proxy}
        usual={HiveDebugTtpWsKeys.defaultProxy}
      />
      <Try text="清除跳转指定tab" onTap={() => void cleanSwitchTabbar()} />
      <Try text="gotoBookstore" onTap={() => void Application.router.navigateTo(context, "/store")} />
      {Object.entries(CLEARINGS).map(([text, clear]) => (
        <Try key={text} text={text} onTap={() => void clear()} />
      ))}
      <Try text="一键清除以上全部" onTap={() => Object.values(CLEARINGS).forEach((clear) => void clear())} />
    </div>
  );
});

interface ProxySwitchProps {
  title: string;
  isOpenKey: string;
  addressKey: string;
  usual: string;
}

/** An address that counts from the next start on, while it is switched on. */
function ProxySwitch({ title, isOpenKey, addressKey, usual }: ProxySwitchProps) {
  const [known, setKnown] = useState<{ isOpen: boolean; address: string }>();
  useEffect(() => {
    void HiveManager.debugBox.then((box) =>
      setKnown({ isOpen: box.get(isOpenKey) === true, address: String(box.get(addressKey) ?? usual) }),
    );
  }, [isOpenKey, addressKey, usual]);
  if (!known) return null;
  const keep = async (key: string, value: string | boolean) => {
    Toast.show("重启后生效哦~");
    await (await HiveManager.debugBox).put(key, value);
  };
  return (
    <div className={css.switch}>
      <label>
        {title} -{" "}
        <input
          defaultValue={known.address}
          onBlur={({ target: { value } }) => value !== known.address && void keep(addressKey, value)}
        />
      </label>
      <Switcher
        label={title}
        value={known.isOpen}
        onTap={(isOpen) => {
          setKnown({ ...known, isOpen });
          void keep(isOpenKey, isOpen);
        }}
      />
    </div>
  );
}
