import type { Feature } from "../page/feature.ts";

/** An app lets readers choose here whom they show a book list. */
export default {
  paths: {
    "/app/baseUrl/cover": () => location.origin,
    "/app/version": () => "7.9.12",
    "/share/booklist": () => ({ status: 1 }),
  },
} satisfies Feature;
