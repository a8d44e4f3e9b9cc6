import { useEffect, useEffectEvent, useState } from "react";
import { useScrollHost } from "#components/scroller/scroll_host.ts";
import { trackPull } from "#components/scroller/track_pull.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { pixelsNow } from "#packages/kt_ui/pixels.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./pull_to_close.module.css";

/** How much of the finger's way the list goes along. */
const SPEED = 0.5;
/** A list that was pulled further than this closes the sheet, in sizes of the drawing. */
const FAR = 50;

/** Stands above a list in a sheet, which closes by a pull on the list. */
export function PullToClose({ onClose }: { onClose: () => void }) {
  const host = useScrollHost()!;
  const [isFar, setFar] = useState(false);
  const close = useEffectEvent(onClose);

  useEffect(() => {
    const scroller = host.element.current!;
    const list = scroller.firstElementChild as HTMLElement;
    const end = new AbortController();
    let willClose = false;
    const put = (distance: number, transition = "") => {
      list.style.transition = transition;
      list.style.transform = distance ? `translateY(${distance}px)` : "";
      list.style.setProperty("--pull", `${distance}px`);
    };
    const pull = {
      onMove(way: number) {
        const distance = way * SPEED;
        put(distance);
        setFar(distance >= pixelsNow(FAR));
        willClose ||= distance > pixelsNow(FAR);
      },
      onEnd() {
        if (willClose) close();
        else put(0, "transform 200ms ease-out");
      },
    };
    trackPull(scroller, pull, end.signal);
    return () => end.abort();
  }, [host]);

  return (
    <div className={css.hint} aria-hidden="true">
      {!isFar && <SvgIcon name="resources/icons/pull_down.svg" width={ppx(10)} height={ppx(12)} />}
      {isFar ? "松开关闭评论" : "下拉关闭评论"}
    </div>
  );
}
