import { ReportableZqSwiper } from "#components/swiper/reportable_swiper.tsx";
import { ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import css from "./membership_body.module.css";

/** Advertisements between the offers and the books. */
export function MembershipBanner({ ads }: { ads: unknown }) {
  const navigate = useNavigate();
  const slides = ZqSwiperSlide.multipleDecode(Array.isArray(ads) ? ads : []);
  if (!slides.length) return null;
  return (
    <div className={css.banner}>
      <ReportableZqSwiper
        data={new ReportableData({ element: "banner" })}
        type="membership"
        slides={slides}
        onSlideTap={({ url }) => url && navigate(url)}
      />
    </div>
  );
}
