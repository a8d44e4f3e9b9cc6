import { ReportableZqSwiper } from "#components/swiper/reportable_swiper.tsx";
import { ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { Application } from "#core/application.ts";
import { readItems } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { usePageContext } from "#toolkit/page_context.ts";

const DATA = new ReportableData({ module: "banner", element: "banner" });

/** Banners that lead to where they say. */
export function BannerSwiperModule({ slides }: { slides: readonly ZqSwiperSlide[] }) {
  const context = usePageContext();
  const open = ({ url }: ZqSwiperSlide) => {
    if (url) void Application.router.navigateTo(context, url);
  };
  return <ReportableZqSwiper data={DATA} slides={slides} onSlideTap={open} />;
}

BannerSwiperModule.build = ({ items }: { items: readonly unknown[] }) => (
  <BannerSwiperModule slides={readItems(items, (slide) => ZqSwiperSlide.decode(slide))} />
);
