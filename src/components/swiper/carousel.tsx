import useEmblaCarousel from "embla-carousel-react";
import { Children, cloneElement, type ReactElement, type ReactNode, useEffect, useEffectEvent } from "react";
import css from "./carousel.module.css";

const HOLD = 3000;
/** In the library's own measure; a move takes about 300 ms. */
const MOVE = 13;

type Embla = NonNullable<ReturnType<typeof useEmblaCarousel>[1]>;

/** Tells where the slides stand, in every frame of a movement: 1.5 is halfway between the second and the third. */
export type FollowSlides = (follower: (position: number) => void) => () => void;

interface CarouselProps {
  /** Rows that roll upwards are not dragged: a vertical drag belongs to the page. */
  axis?: "x" | "y";
  /** Move on by itself. It waits while a finger holds it. */
  isPlaying: boolean;
  /** Called with each slide that it moves to. */
  onSelect?: (index: number) => void;
  /** Drawn over the slides. */
  indicator?: (follow: FollowSlides) => ReactNode;
  /** Two or more slides. */
  children: readonly ReactElement[];
}

/** Slides that go round and round. */
export function Carousel({ axis = "x", isPlaying, onSelect, indicator, children }: CarouselProps) {
  const count = children.length;
  const [viewport, embla] = useEmblaCarousel({ axis, loop: true, duration: MOVE, watchDrag: axis === "x" });
  const select = useEffectEvent((index: number) => onSelect?.(index % count));

  useEffect(() => {
    const report = ({ selectedScrollSnap }: Embla) => select(selectedScrollSnap());
    embla?.on("select", report);
    return () => void embla?.off("select", report);
  }, [embla]);
  useEffect(() => (embla && isPlaying ? play(embla) : undefined), [embla, isPlaying]);

  // With neighbours in sight two slides are too few to go round.
  const copies = count === 2 ? children.map((slide) => cloneElement(slide, { key: `${slide.key} again` })) : [];
  return (
    <div className={css.carousel}>
      <div ref={viewport} className={css.viewport}>
        <div className={axis === "x" ? css.row : css.column}>{Children.toArray([...children, ...copies])}</div>
      </div>
      {embla && indicator?.((follower) => follow(embla, count, follower))}
    </div>
  );
}

function play(embla: Embla) {
  let timer: ReturnType<typeof setTimeout>;
  const stop = () => clearTimeout(timer);
  const wait = () => {
    stop();
    timer = setTimeout(() => embla.scrollNext(), HOLD);
  };
  embla.on("settle", wait).on("pointerDown", stop).on("pointerUp", wait);
  wait();
  return () => {
    stop();
    embla.off("settle", wait).off("pointerDown", stop).off("pointerUp", wait);
  };
}

function follow(embla: Embla, count: number, follower: (position: number) => void) {
  const tell = () => {
    const position = embla.scrollProgress() * embla.slideNodes().length;
    follower(((position % count) + count) % count);
  };
  embla.on("scroll", tell).on("reInit", tell);
  tell();
  return () => void embla.off("scroll", tell).off("reInit", tell);
}
