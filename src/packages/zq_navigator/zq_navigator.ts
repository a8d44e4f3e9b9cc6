import { MethodChannel } from "#packages/method_channel/method_channel.ts";

const channel = new MethodChannel("zq_navigator");

/** The host's own navigator: opens what the module does not draw. */
export const ZqNavigator = {
  navigateTo(url: string) {
    void channel.invoke("navigateTo", { url });
  },
  /** Tells the host which paths the module draws. */
  registPaths(paths: string[]) {
    void channel.invoke("registPaths", { paths });
  },
};
