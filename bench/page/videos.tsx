import { createRoot } from "react-dom/client";
import { api } from "#pages/velt_demo/services/api.ts";
import css from "./videos.module.css";

/** Plays the video that fills most of the screen. */
function playInSight(list: HTMLElement) {
  const observer = new IntersectionObserver(
    (entries) => {
      for (const { target, isIntersecting } of entries) {
        const video = target as HTMLVideoElement;
        if (isIntersecting) void video.play();
        else video.pause();
      }
    },
    { root: list, threshold: 0.6 },
  );
  for (const video of list.children) observer.observe(video);
}

/** A list that snaps, with nothing but the browser's players in it. */
export async function showBare() {
  const { data } = await api.videos();
  createRoot(document.getElementById("root")!).render(
    <div className={css.list} ref={(list) => void (list && playInSight(list))}>
      {data.map(({ id, urlList }) => (
        <video key={id} src={urlList[0]!.url} preload="auto" loop playsInline muted />
      ))}
    </div>,
  );
}
