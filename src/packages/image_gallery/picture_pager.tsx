import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { usePageContext } from "#toolkit/page_context.ts";
import { TabController } from "#toolkit/tab_controller.ts";
import { TabPages } from "#toolkit/tab_pages.tsx";
import { fly } from "./flight.ts";
import { followFingers } from "./follow_fingers.ts";
import type { PictureView, Point } from "./picture_view.ts";
import { isFar, type SlideLook, slideTo } from "./slide_away.ts";
import css from "./viewer.module.css";
import { type PagerPicture, type PictureStage, ZoomPicture, type ZoomPictureProps } from "./zoom_picture.tsx";

interface PicturePagerProps extends Pick<ZoomPictureProps, "loading" | "scalesOf" | "thumbnailTime"> {
  pictures: readonly PagerPicture[];
  initialIndex: number;
  look: SlideLook;
  backgroundColor: string;
  /** Whether the second of two quick taps enlarges the picture, or takes it back. */
  hasDoubleTap?: boolean;
  /** Whether a tap or a long press counts. */
  mayTap?(stage: PictureStage): boolean;
  onChange(index: number): void;
  onSliding?(isSliding: boolean): void;
  /** Gets the address of what is shown. */
  onLongPress?(index: number, address: string): void;
  /** Takes the viewer away. */
  onClose(): void;
}

/** Pictures side by side, each of which can be enlarged, and taken away to close the viewer. */
export function PicturePager(props: PicturePagerProps) {
  const { route } = usePageContext();
  const { pictures, initialIndex, look, hasDoubleTap = false, mayTap = () => true, ...shown } = props;
  const [controller] = useState(() => new TabController(pictures.length, initialIndex));
  const [index, setIndex] = useState(controller.index);
  /** The pages that are in sight: two during a swipe. */
  const [[from, to], setSight] = useState([index, index]);
  const stage = useRef<HTMLDivElement>(null);
  const backdrop = useRef<HTMLDivElement>(null);
  const [views] = useState(() => new Map<number, PictureView>());
  const [stages] = useState(() => new Map<number, PictureStage>());
  const { isLong = false, tag = "", thumbnailUrl = "", url = "" } = pictures[index] ?? {};

  const onMove = useEffectEvent((position: number) => {
    const sight = [Math.floor(position), Math.ceil(position)] as const;
    if (sight[0] !== from || sight[1] !== to) setSight([...sight]);
    const nearest = Math.round(position);
    if (nearest === index || !pictures[nearest]) return;
    setIndex(nearest);
    props.onChange(nearest);
  });
  useEffect(() => controller.follow(() => onMove(controller.position)), [controller]);

  const move = useEffectEvent((isBack: boolean) => {
    fly({ stage: stage.current!, picture: views.get(index)?.element, tag, isBack });
  });
  useLayoutEffect(() => move(false), []);
  // Also by a button or the phone's way back. The pictures may have gone before: those of a shop do with their owner.
  useEffect(() => void route.gone.then(() => stage.current && move(true)), [route]);

  const onClose = useEffectEvent(() => props.onClose());
  const onSlide = useEffectEvent((offset: Point) => {
    props.onSliding?.(true);
    slideTo(stage.current!, backdrop.current!, look, offset, isLong);
  });
  const onSlideEnd = useEffectEvent((offset: Point) => {
    if (isFar(offset, isLong)) return onClose();
    props.onSliding?.(false);
    slideTo(stage.current!, backdrop.current!, look, { x: 0, y: 0 }, isLong, look.returnTime);
  });
  const ifCounts = useEffectEvent((act: () => void) => mayTap(stages.get(index) ?? "thumbnail") && act());
  const onLongPress = useEffectEvent(() =>
    props.onLongPress?.(index, stages.get(index) === "full" ? url : thumbnailUrl),
  );

  useEffect(
    () =>
      followFingers(stage.current!, {
        picture: () => views.get(controller.settledIndex),
        onSlide: (offset) => onSlide(offset),
        onSlideEnd: (offset) => onSlideEnd(offset),
        onTap: () => void ifCounts(() => onClose()),
        onLongPress: () => void ifCounts(() => onLongPress()),
        onDoubleTap: hasDoubleTap ? (picture, point) => picture.toggle(point) : undefined,
      }),
    [controller, views, hasDoubleTap],
  );

  return (
    <>
      {/* It comes and goes with the viewer, and what it holds with the finger. */}
      <div>
        <div ref={backdrop} className={css.backdrop} style={{ background: props.backgroundColor }} />
      </div>
      <div ref={stage} className={css.stage}>
        <TabPages controller={controller}>
          {pictures.map((picture, i) =>
            i < from! || i > to! ? null : (
              <ZoomPicture
                key={picture.tag}
                picture={picture}
                loading={shown.loading}
                scalesOf={shown.scalesOf}
                thumbnailTime={shown.thumbnailTime}
                wasFull={stages.get(i) === "full"}
                onView={(view) => (view ? views.set(i, view) : views.delete(i))}
                onStage={(stage) => stages.set(i, stage)}
              />
            ),
          )}
        </TabPages>
      </div>
    </>
  );
}
