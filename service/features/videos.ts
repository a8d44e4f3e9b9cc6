/*
 * Serves the videos of posts and their preview pictures, and lists them for a demo. The films are
 * files in a folder found relative to this module, whatever the working directory; the previews
 * are drawn on request. Describing a video reads its file's size, so videoInfo throws if the file
 * is absent.
 */
import { existsSync, readFileSync, statSync } from "node:fs";
import type { Feature } from "../feature.ts";
import { drawPhoto } from "../library/photos.ts";
import { type Video, videos } from "../library/videos.ts";
import { picture } from "./pictures.ts";

const fileOf = (name: string) => new URL(`../videos/${name}.mp4`, import.meta.url);

/** A post's video as the service describes it. */
export const videoInfo = ({ name, width, height, seconds }: Video) => ({
  id: name,
  duration: seconds,
  width,
  height,
  fps: 24,
  thumbnailUrl: `/pictures/video/${name}.jpg`,
  urlList: [{ quality: 1, bitrate: 150, size: statSync(fileOf(name)).size, url: `/pictures/video/${name}.mp4` }],
});

export default {
  "GET /pictures/video/:name.mp4": ({ query }) => {
    const file = fileOf(query.name!);
    // Reading an absent file would throw, so this is asked first and answered with a 404.
    if (!existsSync(file)) return new Response("", { status: 404 });
    const headers = { "content-type": "video/mp4", "accept-ranges": "bytes", "cache-control": "public, max-age=86400" };
    return new Response(readFileSync(file), { headers });
  },
  "GET /pictures/video/:name.jpg": ({ query }) => {
    // The index is needed as well as the video, because it becomes part of the drawn photo's name.
    const i = videos.findIndex(({ name }) => name === query.name);
    if (i < 0) return new Response("", { status: 404 });
    const { name, width, height } = videos[i]!;
    // The preview is asked for at twice the video's size: 360x640 gives 720x1280.
    return picture(drawPhoto(`${name}-video${i}_${width * 2}x${height * 2}.`, 0.5)!);
  },
  "GET /api/v1/demo/videos": () => videos.map(videoInfo),
} satisfies Feature;
