/*
 * Decodes banner records into slides and shows them in a swiper that reports under `DATA` and
 * opens a tapped slide's `url`.
 */
import { ReportableZqSwiper } from "#components/swiper/reportable_swiper.tsx";
import { ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { readItems } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";

const DATA = new ReportableData({ module: "banner", element: "banner" });

/** Banners that lead to where they say. */
export function BannerSwiperModule({ slides }: { slides: readonly ZqSwiperSlide[] }) {
  const navigate = useNavigate();
  const open = ({ url }: ZqSwiperSlide) => {
    // A slide with no `url`, or an empty one, is still shown, but a tap on it leads nowhere.
    if (url) navigate(url);
  };
  return <ReportableZqSwiper data={DATA} slides={slides} onSlideTap={open} />;
}

BannerSwiperModule.build = ({ items }: { items: readonly unknown[] }) => (
  <BannerSwiperModule slides={readItems(items, (slide) => ZqSwiperSlide.decode(slide))} />
);
