import type { Feature } from "../page/feature.ts";

/** An app lets readers choose a gift here, and takes the money for it. */
export default {
  paths: {
    "/book/gift/:bookId": ({ bookId }, host) => void host.open(`/gifts/${bookId}`),
    "/role/gift/:bookId/:roleId": ({ bookId }, host) => void host.open(`/gifts/${bookId}`),
  },
  screens: { "/gifts/:bookId": () => ({ title: "送礼物", text: "选一份礼物，送给这本书。" }) },
} satisfies Feature;
