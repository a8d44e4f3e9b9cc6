import { ReportableZqSwiper } from "#components/swiper/reportable_swiper.tsx";
import type { ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { Application } from "#core/application.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { usePageContext } from "#toolkit/page_context.ts";

/** What the service advertises above a feed. */
export function Banner({ slides = [] }: { slides?: readonly ZqSwiperSlide[] }) {
  const context = usePageContext();
  return (
    <ReportableZqSwiper
      data={new ReportableData({ element: "banner" })}
      slides={slides}
      onSlideTap={({ url }) => url && void Application.router.navigateTo(context, url)}
    />
  );
}
