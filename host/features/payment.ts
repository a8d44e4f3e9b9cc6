import type { Feature } from "../page/feature.ts";

/** Where a reader pays. */
export default {
  screens: { "/recharge": () => ({ title: "充值", text: "在这里付款，完成后返回。" }) },
} satisfies Feature;
