/// <reference types="vite/client" />
import type { Feature } from "../feature.ts";

const pictures = import.meta.glob<string>("../drawing/activity/*.svg", {
  eager: true,
  query: "?raw",
  import: "default",
});

/** The service's host of activity pictures, such as the flower and the logo of the membership card. */
export default {
  "GET /activity/:name.svg": ({ query }) => {
    const picture = pictures[`../drawing/activity/${query.name}.svg`];
    if (!picture) return new Response("No such picture", { status: 404 });
    return new Response(picture, {
      headers: { "content-type": "image/svg+xml", "cache-control": "public, max-age=86400" },
    });
  },
} satisfies Feature;
