import { id, list, model, text } from "#core/model/decode.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./ad_vertical_swiper.module.css";
import { address } from "./address.ts";
import { Carousel } from "./carousel.tsx";

/** A line that advertises something. */
export class ZqAdVerticalSwiperSlide extends model({
  id: id.from("addId", "id"),
  title: text.from("adTitle", "title"),
  url: address.from("adJumpUrl", "url"),
  tip: text.from("adDesc", "tip"),
  /** The colours behind the tip, from left to right. */
  tipBgColor: list(text),
}) {}

export interface ZqAdVerticalSwiperProps {
  slides: readonly ZqAdVerticalSwiperSlide[];
  onSlideTap?: (slide: ZqAdVerticalSwiperSlide, index: number) => void;
  /** Called with every line that comes to be shown. */
  onSlideFocus?: (slide: ZqAdVerticalSwiperSlide, index: number) => void;
}

/** Short advertisements that roll upwards, one line at a time. */
export function ZqAdVerticalSwiper(props: ZqAdVerticalSwiperProps) {
  if (!props.slides.length) return null;
  return <Strip key={props.slides.map(({ id }) => id).join("_")} {...props} />;
}

function Strip({ slides, onSlideTap, onSlideFocus }: ZqAdVerticalSwiperProps) {
  const lines = slides.map((slide, i) => (
    <button key={`${i} ${slide.id}`} type="button" className={css.line} onClick={() => onSlideTap?.(slide, i)}>
      <span className={css.tip} style={{ background: gradient(slide.tipBgColor) }}>
        {slide.tip}
      </span>
      <span className={css.title}>{slide.title}</span>
      <span className={css.arrow}>
        <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
      </span>
    </button>
  ));
  return (
    <div className={css.strip}>
      <Carousel axis="y" onFocus={(i) => onSlideFocus?.(slides[i]!, i)}>
        {lines}
      </Carousel>
    </div>
  );
}

const gradient = (colors?: readonly string[]) => colors && `linear-gradient(to right, ${colors.join()})`;
