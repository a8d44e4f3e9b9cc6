/*
 * Answers questions about the phone, the account and the app with constants or with values worked
 * out from the host's settings and account at the time of the call. Nothing is kept here, so a
 * changed setting shows in the next answer.
 */
import type { Feature } from "../page/feature.ts";

/** The values that only the app knows. */
export default {
  channels: {
    "app.channel": { "os.version": (_data, { settings }) => (settings.platform === "android" ? 35 : 18) },
    zq_data: {
      getBaseUrl: () => "",
      getImageUrl: () => location.origin,
      getDeviceInfo: (_data, { settings }) => `velt;${settings.platform};dev`,
      // Account 10001 gives `user-10001`; a guest gets an empty string.
      getUserInfo: (_data, { settings, account }) => (settings.user === "guest" ? "" : `user-${account.id}`),
      getKtguid: (_data, { account }) => account.id,
      getKtkey: (_data, { account }) => account.key,
      getAppId: () => "zq",
      getAreaId: () => "1",
      getChannel: () => "dev",
      getPemio: () => "dev-phone",
      // The receiver gets JSON text, not an object, and has to parse it.
      getDeviceReportInfo: (_data, { settings }) => JSON.stringify({ platform: settings.platform }),
      getPlatformVersion: (_data, { settings }) => (settings.platform === "ios" ? "iOS 18.5" : "Android 15"),
      asyncData: () => true,
    },
  },
} satisfies Feature;
