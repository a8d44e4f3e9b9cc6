import { lazyPage } from "#toolkit/lazy_page.tsx";

const manage = () => import("#pages/setting/manage_screens.tsx");

/** The reader's settings. */
export const settings = {
  SettingScreen: lazyPage(async () => (await import("#pages/setting/setting_screen.tsx")).SettingScreen),
  PrivacyScreen: lazyPage(async () => (await import("#pages/setting/privacy_screen.tsx")).PrivacyScreen),
  SubscribeManageScreen: lazyPage(async () => (await manage()).SubscribeManageScreen),
  UpdateNoticeManageScreen: lazyPage(async () => (await manage()).UpdateNoticeManageScreen),
};
