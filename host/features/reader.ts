import type { Feature } from "../page/feature.ts";

/** The reader and what it leads to. */
export default {
  screens: {
    "/book/:bookId": ({ bookId }, host) => ({
      title: "阅读器",
      text: `正在阅读第 ${bookId} 号书`,
      buttons: {
        书评: () => host.open(`/book/${bookId}/comments`),
      },
    }),
    "/recharge": () => ({ title: "充值", text: "在这里付款" }),
    "/teen-mode": () => ({ title: "青少年模式" }),
  },
} satisfies Feature;
