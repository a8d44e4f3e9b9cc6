import { ZqImage } from "#components/image/image.tsx";
import { model, text } from "#core/model/decode.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { address } from "./address.ts";
import { Carousel } from "./carousel.tsx";
import { LongPagination } from "./long_pagination.tsx";
import css from "./swiper.module.css";

/** A banner. */
export class ZqSwiperSlide extends model({
  id: text.from("adId", "title"),
  imgUrl: text.from("adImgUrl", "imgUrl"),
  url: address.from("adJumpUrl", "url"),
}) {}

type ZqSwiperType = "default" | "membership";

export interface ZqSwiperProps {
  slides: readonly ZqSwiperSlide[];
  onSlideTap?: (slide: ZqSwiperSlide, index: number) => void;
  /** Called with every slide that comes to be shown. */
  onSlideFocus?: (slide: ZqSwiperSlide, index: number) => void;
  type?: ZqSwiperType;
}

/** Advertising banners that take turns. Other banners begin at the first again. */
export function ZqSwiper(props: ZqSwiperProps) {
  if (!props.slides.length) return null;
  return <Strip key={props.slides.map(({ id }) => id).join("_")} {...props} />;
}

function Strip({ slides, onSlideTap, onSlideFocus, type = "default" }: ZqSwiperProps) {
  const views = slides.map((slide, i) => (
    <button
      key={`${i} ${slide.id}`}
      type="button"
      className={css.slide}
      aria-label={`广告 ${i + 1}/${slides.length}`}
      onClick={() => onSlideTap?.(slide, i)}
    >
      <ZqImage src={slide.imgUrl} className={css.picture} />
    </button>
  ));
  const margin = type === "default" ? { right: ppx(24), bottom: ppx(8) } : undefined;
  return (
    <div className={css[type]}>
      <Carousel
        onFocus={(i) => onSlideFocus?.(slides[i]!, i)}
        indicator={(follow) => <LongPagination count={slides.length} follow={follow} margin={margin} />}
      >
        {views}
      </Carousel>
    </div>
  );
}
