import { observer } from "mobx-react-lite";
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import { pixelsNow } from "#packages/kt_ui/pixels.ts";
import { trackDrag } from "#toolkit/track_drag.ts";
import { coverPlace } from "../services/cover_place.ts";
import { EDGE } from "../services/pager.ts";
import { keyOf, useQuickRead } from "../services/quick_read_model.ts";
import { ColorOfCover } from "./color_of_cover.tsx";
import { COVER, Cover } from "./cover.tsx";
import css from "./cover_carousel.module.css";

/** The way from one cover to the next, as a part of the screen's width. */
const STEP = 0.29;
/** Covers further from the middle are out of sight. */
const FAR = 3;

/** The covers of all pages. They move together with them, and lead to any of them. */
export const CoverCarousel = observer(function CoverCarousel() {
  const { items, pager } = useQuickRead();
  const track = useRef<HTMLDivElement>(null);

  const place = useEffectEvent(() => {
    const width = pixelsNow(COVER);
    const step = track.current!.clientWidth * STEP;
    for (const [index, cover] of [...(track.current!.children as HTMLCollectionOf<HTMLElement>)].entries()) {
      const distance = pager.position - index;
      cover.style.visibility = Math.abs(distance) < FAR ? "" : "hidden";
      const { scale, shift } = coverPlace(distance); // also where nobody sees it, or it would count as seen in the middle
      cover.style.transform = `translateX(${shift * width - distance * step}px) scale(${scale})`;
    }
  });
  useLayoutEffect(() => {
    place();
    const sizes = new ResizeObserver(() => place());
    sizes.observe(track.current!);
    const unfollow = pager.follow(() => place());
    return () => {
      sizes.disconnect();
      unfollow();
    };
  }, [pager]);
  useEffect(() => {
    const element = track.current!;
    let start = 0;
    const widthOfStep = () => element.clientWidth * STEP;
    return trackDrag(element, {
      canStart: ({ clientX }) => clientX >= EDGE,
      onStart() {
        pager.hold();
        start = pager.position;
      },
      onMove: (x) => pager.moveTo(start - x / widthOfStep()),
      onEnd: (speed) => pager.slideTo(Math.round(pager.position - Math.sign(Math.abs(speed) > 0.05 ? speed : 0) / 2)),
      onCancel: () => pager.slideTo(pager.index),
    });
  }, [pager]);

  return (
    <div ref={track} className={css.track}>
      {items.map((item, index) => (
        <Cover key={keyOf(item)} item={item} index={index} />
      ))}
      <ColorOfCover />
    </div>
  );
});
