import useEmblaCarousel from "embla-carousel-react";
import {
  Children,
  cloneElement,
  type ReactElement,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from "react";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import css from "./carousel.module.css";

/** From one move to the next: a slide stands still for 3 seconds. */
const TURN = 3300;
/** In the library's own measure; a move takes about 300 ms. Shorter ones bounce. */
const MOVE = 16;

type Embla = NonNullable<ReturnType<typeof useEmblaCarousel>[1]>;

/** Tells where the slides stand, in every frame of a movement: 1.5 is halfway between the second and the third. */
export type FollowSlides = (follower: (position: number) => void) => () => void;

interface CarouselProps {
  /** Rows that roll upwards are not dragged: a vertical drag belongs to the page. */
  axis?: "x" | "y";
  /** Called with each slide that the reader comes to see: by a move, or when the carousel comes into sight. */
  onFocus?: (index: number) => void;
  /** Drawn over two or more slides. */
  indicator?: (follow: FollowSlides) => ReactNode;
  children: readonly ReactElement[];
}

/** Slides that take turns while they are in sight and no finger holds them. A single one stands still. */
export function Carousel({ onFocus, children, ...props }: CarouselProps) {
  const current = useRef(0);
  const [isSeen, setIsSeen] = useState(false);
  const focus = (index: number) => {
    current.current = index;
    onFocus?.(index);
  };
  const onVisible = () => {
    setIsSeen(true);
    focus(current.current);
  };
  return (
    <VisibilityWrapper onVisible={onVisible} onInvisible={() => setIsSeen(false)}>
      {children.length < 2 ? (
        children
      ) : (
        <Round {...props} isPlaying={isSeen} onSelect={focus}>
          {children}
        </Round>
      )}
    </VisibilityWrapper>
  );
}

interface RoundProps extends Omit<CarouselProps, "onFocus"> {
  isPlaying: boolean;
  onSelect: (index: number) => void;
}

/** Two or more slides that go round and round. */
function Round({ axis = "x", isPlaying, onSelect, indicator, children }: RoundProps) {
  const count = children.length;
  const [viewport, embla] = useEmblaCarousel({ axis, loop: true, duration: MOVE, watchDrag: axis === "x" });
  const select = useEffectEvent((index: number) => onSelect(index % count));

  useEffect(() => {
    const report = ({ selectedScrollSnap }: Embla) => select(selectedScrollSnap());
    embla?.on("select", report);
    return () => void embla?.off("select", report);
  }, [embla]);
  useEffect(() => (embla && isPlaying ? play(embla, axis === "x") : undefined), [embla, isPlaying, axis]);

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

/** Whoever wishes for less motion swipes the slides; rows that nobody can swipe take turns without rolling. */
function play(embla: Embla, isSwiped: boolean) {
  const isCalm = matchMedia("(prefers-reduced-motion: reduce)").matches;
  if (isCalm && isSwiped) return;
  let timer: ReturnType<typeof setTimeout>;
  const stop = () => clearTimeout(timer);
  const wait = () => {
    stop();
    timer = setTimeout(() => embla.scrollNext(isCalm), TURN);
  };
  embla.on("select", wait).on("pointerDown", stop).on("pointerUp", wait);
  wait();
  return () => {
    stop();
    embla.off("select", wait).off("pointerDown", stop).off("pointerUp", wait);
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
