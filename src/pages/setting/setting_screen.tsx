/*
 * Draws the settings in three groups, with the log-out button below them. Most rows only lead
 * elsewhere; those that belong to an account go on only when the reader is logged in. Some depend
 * on the device: the rating is left out on Android, and the native tools need a debug build
 * besides.
 */
import { observer } from "mobx-react-lite";
import { Page } from "#components/page/page.tsx";
import { isDebugBuild } from "#core/channels/debug_build.ts";
import { HelpCenter } from "#core/help_center.ts";
import { APP_STORE } from "#core/http/addresses.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";
import { device } from "#platform/device.ts";
import { CacheItem } from "./components/cache_item.tsx";
import { DarkModeItem } from "./components/dark_mode_item.tsx";
import { LogoutButton } from "./components/logout_button.tsx";
import { SettingGroup } from "./components/setting_group.tsx";
import { SettingItem } from "./components/setting_item.tsx";
import { policyBadge } from "./services/policy_badge.ts";
import { securityCenter } from "./services/security_center.ts";
import css from "./setting_screen.module.css";

/**
 * Made once for the module, so that each render passes the same object. Rows with an element
 * report their taps as children of what useReportable gives them below this page.
 */
const data = new ReportableData({ eventType: "P", page: "setting" });

/** All that readers can set, and the ways to what belongs to their account. */
const SettingScreen = () => (
  <Page title="设置">
    <Reportable data={data} isVisibleReporter>
      <div className={css.page}>
        <Settings />
        <LogoutButton />
      </div>
    </Reportable>
  </Page>
);
export default SettingScreen;

function Settings() {
  const navigate = useNavigate();
  // On Android the condition ends before isDebugBuild is asked. The value is undefined until the
  // answer is there, so the row for the tools can only appear after the first render.
  const isDebug = useOfReader(async () => !device.isAndroid && isDebugBuild());
  // Returns a handler instead of navigating at once, so open(url) can be called while drawing.
  const open = (url: string) => () => navigate(url);
  const openOwn = (url: string) => async () => {
    // Called without needLogin: false, unlike the silent look in LogoutButton. The second pair of
    // brackets runs the handler that open returns; without it the tap would do nothing.
    if (await isLogin()) open(url)();
  };
  const openSecurity = async () => {
    if (await isLogin()) ZqNavigator.navigateTo(securityCenter());
  };
  return (
    <>
      <SettingGroup>
        <SettingItem title="阅读偏好" element="preference" onTap={open("/preference")} />
        <SettingItem title="自动订阅管理" element="subscribe" onTap={openOwn("/my/manage/subscribe")} />
        <SettingItem title="更新提醒管理" element="update" onTap={openOwn("/my/manage/remind")} />
        <DarkModeItem />
      </SettingGroup>
      <SettingGroup>
        <SettingItem title="安全中心" element="security" onTap={openSecurity} />
        <SettingItem
          title="帮助中心"
          element="helpcenter"
          onTap={() => ZqNavigator.navigateTo(HelpCenter.helpCenterUrl())}
        />
      </SettingGroup>
      <SettingGroup>
        <CacheItem />
        {!device.isAndroid && <SettingItem title="给我们评分" onTap={open(APP_STORE)} />}
        <SettingItem title="隐私设置" element="privacy" onTap={open("/my/setting/privacy")} />
        <AboutItem onTap={open("/my/setting/about")} />
        <SettingItem title="青少年模式" element="teenager" onTap={open("/teen-mode")} />
        {isDebug && <SettingItem title="Native 工具" onTap={open("/native/debug")} />}
      </SettingGroup>
      <div className={css.band} />
    </>
  );
}

/**
 * An observer of its own, since Settings is none: isSet is read here, so a change redraws this row
 * alone. The dot goes once the policy has been opened.
 */
const AboutItem = observer(({ onTap }: { onTap: () => void }) => (
  <SettingItem title="关于墨柚读书" hasDot={policyBadge.isSet} onTap={onTap} />
));
