declare module "../contract.ts" {
  interface AppChannels {
    /** What only the app knows. Each is asked anew for each request to the service, so that a log-in shows at once. */
    zq_data: {
      /** Where the service's API lies; empty: at the module's own default. */
      getBaseUrl(): string | null;
      /** Where pictures lie, such as covers. */
      getImageUrl(): string | null;
      /** This and the next go out as headers. One with letters outside ASCII is left out, and the console says so. */
      getDeviceInfo(): string | null;
      getUserInfo(): string | null;
      /** The reader's id, a number; "0", "-999", empty or null for a guest. */
      getKtguid(): string | null;
      /** The reader's key, which makes requests theirs. */
      getKtkey(): string | null;
      getAppId(): string | null;
      getAreaId(): string | null;
      /** Where the app was distributed. */
      getChannel(): string | null;
      /** The device's identifier. */
      getPemio(): string | null;
      /** What the service is told of the device, in its own form. Without it no request says who reads. */
      getDeviceReportInfo(): string | null;
      getPlatformVersion(): string | null;
      asyncData(): boolean;
    };
  }
  interface AppMethods {
    /** The system's version; on Android the API level. */
    "os.version"(): number;
  }
}
