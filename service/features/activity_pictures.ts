/// <reference types="vite/client" />
import type { Feature } from "../feature.ts";
import { picture } from "./pictures.ts";

const drawings = import.meta.glob<string>("../drawing/activity/*.svg", {
  eager: true,
  query: "?raw",
  import: "default",
});

/** The pictures that stand for those of the service's activity host: the flower and the logo of the membership card. */
export default {
  "GET /pictures/activity/:name.svg": ({ query }) => {
    const drawing = drawings[`../drawing/activity/${query.name}.svg`];
    return drawing ? picture(drawing) : new Response("", { status: 404 });
  },
} satisfies Feature;
