import { ReportableZqSwiper } from "#components/swiper/reportable_swiper.tsx";
import { ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { Application } from "#core/application.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./membership_body.module.css";

/** Advertisements between the offers and the books. */
export function MembershipBanner({ ads }: { ads: unknown }) {
  const context = usePageContext();
  const slides = ZqSwiperSlide.multipleDecode(Array.isArray(ads) ? ads : []);
  if (!slides.length) return null;
  return (
    <div className={css.banner}>
      <ReportableZqSwiper
        data={new ReportableData({ element: "banner" })}
        type="membership"
        slides={slides}
        onSlideTap={({ url }) => url && void Application.router.navigateTo(context, url)}
      />
    </div>
  );
}
