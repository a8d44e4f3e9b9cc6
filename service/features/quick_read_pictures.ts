/// <reference types="vite/client" />
import type { Feature } from "../feature.ts";
import { picture } from "./pictures.ts";

const drawings = import.meta.glob<string>("../drawing/quick_read/*.svg", {
  eager: true,
  query: "?raw",
  import: "default",
});

/** What stands for the pictures of the quick-read page that the service keeps. */
export default {
  "GET /mobile/quick_read/:name.png": ({ query }) => {
    const drawing = drawings[`../drawing/quick_read/${query.name}.svg`];
    return drawing ? picture(drawing) : new Response("", { status: 404 });
  },
} satisfies Feature;
