import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqSwiper, type ZqSwiperProps, type ZqSwiperSlide } from "./swiper.tsx";

const dataOf = ({ id, imgUrl, url }: ZqSwiperSlide, index: number) =>
  new ReportableData({
    elementType: "adid",
    elementId: id,
    elementIndex: index,
    extend1: { url: imgUrl ?? url ?? "" },
  });

/** Banners that report each tap and each slide that is shown. */
export function ReportableZqSwiper({
  data,
  onSlideTap,
  onSlideFocus,
  ...swiper
}: ZqSwiperProps & { data: ReportableData }) {
  return (
    <Reportable data={data}>
      {(node) => (
        <ZqSwiper
          {...swiper}
          onSlideTap={(slide, index) => {
            onSlideTap?.(slide, index);
            node.child(dataOf(slide, index)).reportTap();
          }}
          onSlideFocus={(slide, index) => {
            onSlideFocus?.(slide, index);
            node.child(dataOf(slide, index)).reportVisible();
          }}
        />
      )}
    </Reportable>
  );
}
