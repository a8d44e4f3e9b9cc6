/*
 * Lists the demo videos as thumbnails and ends with one that was built from an id alone. The
 * videos are fetched once, on mounting; until they arrive, only that last one is drawn. A tap
 * pushes a page that plays the fetched videos, beginning with the tapped one.
 */
import { useEffect, useState } from "react";
import { ThumbnailVideo } from "#components/post_item/thumbnail_video.tsx";
import { VideoInfo } from "#components/post_item/video_info.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { Sample } from "../components/sample.tsx";
import { modelOf, VideoFlow } from "../components/video_flow.tsx";
import { api } from "../services/api.ts";
import css from "./videos.module.css";

const UNREADY = VideoInfo.fromJson({ id: "unready" });

export default function Videos() {
  const { navigator } = usePageContext();
  const [videos, setVideos] = useState<VideoInfo[]>([]);
  useEffect(() => void api.videos().then(({ data }) => setVideos(data)), []);
  const open = (i: number) => {
    // With videos a, b, c, a tap on b (i = 1) gives b, c, a. UNREADY stands at i = 3, where the
    // first slice is empty, so its tap plays a, b, c.
    const playModels = [...videos.slice(i), ...videos.slice(0, i)].map(modelOf);
    void navigator.push({ content: <VideoFlow playModels={playModels} /> });
  };
  return [...videos, UNREADY].map((video, i) => (
    <div key={video.id} className={css.post}>
      <Sample title={i ? video.id : "ThumbnailVideo"}>
        <ThumbnailVideo video={video} onTap={() => open(i)} />
      </Sample>
    </div>
  ));
}
