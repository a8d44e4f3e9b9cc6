import { lazyPage } from "#toolkit/lazy_page.tsx";

const manage = () => import("#pages/setting/manage_screens.tsx");

/** The reader's settings, with what they are told and have agreed to. */
export const settings = {
  AboutScreen: lazyPage(async () => (await import("#pages/setting/about_screen.tsx")).AboutScreen),
  Messages: lazyPage(async () => (await import("#pages/message/messages.tsx")).Messages),
  PreferenceModal: lazyPage(async () => (await import("#pages/preference/preference_modal.tsx")).PreferenceModal),
  PreferenceSetting: lazyPage(async () => (await import("#pages/preference/preference_setting.tsx")).PreferenceSetting),
  PrivacyPolicyScreen: lazyPage(
    async () => (await import("#pages/setting/policy/privacy_policy_screen.tsx")).PrivacyPolicyScreen,
  ),
  UserAgreementScreen: lazyPage(
    async () => (await import("#pages/setting/user_agreement_screen.tsx")).UserAgreementScreen,
  ),
  SettingScreen: lazyPage(async () => (await import("#pages/setting/setting_screen.tsx")).SettingScreen),
  PrivacyScreen: lazyPage(async () => (await import("#pages/setting/privacy_screen.tsx")).PrivacyScreen),
  SubscribeManageScreen: lazyPage(async () => (await manage()).SubscribeManageScreen),
  UpdateNoticeManageScreen: lazyPage(async () => (await manage()).UpdateNoticeManageScreen),
};
