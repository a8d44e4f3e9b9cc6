/*
 * Shows slides in a swiper that reports itself as `banner`. A tap navigates to the slide's `url`,
 * and a slide without one leads nowhere.
 */
import { ReportableZqSwiper } from "#components/swiper/reportable_swiper.tsx";
import type { ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";

/** What the service advertises above a feed. */
export function Banner({ slides = [] }: { slides?: readonly ZqSwiperSlide[] }) {
  const navigate = useNavigate();
  return (
    <ReportableZqSwiper
      data={new ReportableData({ element: "banner" })}
      slides={slides}
      onSlideTap={({ url }) => url && navigate(url)}
    />
  );
}
