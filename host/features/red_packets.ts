/*
 * Runs the slider check as a screen with three buttons. Each stores its outcome in the shared
 * `slider` object and closes the screen; the waiting path turns it into a ticket, an error or no
 * answer.
 */
import { BridgeError, type Feature } from "../page/feature.ts";
import type { Host } from "../page/host.ts";

type Outcome = "passed" | "closed" | "silent";

const slider = { outcome: "closed" as Outcome };
const end = (host: Host, outcome: Outcome) => () => {
  slider.outcome = outcome;
  return host.close();
};

/** An app shows the slider that tells readers from programs. */
export default {
  paths: {
    "/redpacket/sliderVarify": async (_parameters, host) => {
      // An earlier pass must not carry over when the screen is left without a button.
      slider.outcome = "closed";
      await host.ask("/slider");
      const { outcome } = slider as { outcome: Outcome };
      // This promise never settles, so the caller waits on.
      if (outcome === "silent") await new Promise(() => {});
      if (outcome === "closed") throw new BridgeError(-1, "已取消");
      return { ticket: "slider-ticket", randstr: "@dev" };
    },
  },
  screens: {
    "/slider": (_parameters, host) => ({
      title: "安全验证",
      text: "拖动滑块，完成拼图。",
      buttons: {
        完成拼图: end(host, "passed"),
        关闭: end(host, "closed"),
        不回答: end(host, "silent"),
      },
    }),
  },
} satisfies Feature;
