/*
 * Loads advertisements once and turns the first four into slides for a horizontal banner in two
 * types and into notices for the vertical swiper. A tap on any slide shows its address in a toast.
 */
import { useEffect, useState } from "react";
import { ZqAdVerticalSwiper, ZqAdVerticalSwiperSlide } from "#components/swiper/ad_vertical_swiper.tsx";
import { ZqSwiper, ZqSwiperSlide } from "#components/swiper/swiper.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { Sample } from "../components/sample.tsx";
import { api } from "../services/api.ts";

export default function Swipers() {
  const [ads, setAds] = useState<any[]>([]);
  useEffect(() => void api.ads().then(({ data }) => setAds(data)), []);
  const banners = ZqSwiperSlide.multipleDecode(ads).slice(0, 4);
  // Renames the fields for the notice slide and makes the id a number: an adId of "12" becomes an
  // addId of 12, and typeName becomes the tip.
  const notices = ads
    .slice(0, 4)
    .map(({ adId, title, adJumpUrl, typeName }) =>
      ZqAdVerticalSwiperSlide.fromJson({ addId: Number(adId), title, adJumpUrl, tip: typeName }),
    );
  // The fallback text covers null and undefined; an empty string is passed on as it is.
  const open = ({ url }: { url?: string }) => Toast.show(url ?? "没有地址");
  return (
    <>
      <Sample title="ZqSwiper" isWide>
        <ZqSwiper slides={banners} onSlideTap={open} />
        <ZqSwiper type="membership" slides={banners} onSlideTap={open} />
      </Sample>
      <Sample title="ZqAdVerticalSwiper" isWide>
        <ZqAdVerticalSwiper slides={notices} onSlideTap={open} />
      </Sample>
    </>
  );
}
