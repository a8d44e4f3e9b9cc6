import { useMemo } from "react";
import { ReportableZqSwiper } from "#components/swiper/reportable_swiper.tsx";
import { ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { readEach } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import css from "./membership_body.module.css";

/** Advertisements between the offers and the books. */
export function MembershipBanner({ ads }: { ads: unknown }) {
  const navigate = useNavigate();
  const slides = useMemo(() => readEach(Array.isArray(ads) ? ads : [], (ad) => ZqSwiperSlide.decode(ad)), [ads]);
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
