/*
 * Draws photos by name and lists a fixed set of their addresses for a demo. A name goes to
 * drawPhoto, and the SVG that comes back is wrapped by the shared picture helper; when nothing
 * comes back, the answer is an empty 404.
 */
import type { Feature } from "../feature.ts";
import { drawPhoto } from "../library/photos.ts";
import { picture } from "./pictures.ts";

const THUMBNAIL = "imageMogr2/thumbnail/!50p";

/** Of every kind: the sixth says no size, the ninth is missing. */
const PHOTOS = [
  "moon-1_1080x1440.jpg",
  "city-1_1600x900.jpg",
  "mountains-1_1080x5400.jpg",
  "forest-1_1200x1200.jpg",
  "rain-1_900x1600.jpg",
  "waves.jpg",
  "blossom-1_1080X1920.png",
  "planet-1_12000x9000.jpg",
  "missing_800x600.jpg",
  "lanterns-1_4000x500.jpg",
  "fields-1_1080x810.jpg",
];

export default {
  "GET /pictures/photo/:name": ({ query }) => {
    // Only the presence of the key counts, not its value: with the thumbnail instruction in the
    // query the photo is drawn with 0.5, otherwise with 1.
    const photo = drawPhoto(query.name!, THUMBNAIL in query ? 0.5 : 1);
    return photo ? picture(photo) : new Response("", { status: 404 });
  },
  "GET /api/v1/demo/photos": () => PHOTOS.map((name) => `/pictures/photo/${name}`),
} satisfies Feature;
