import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import {
  ZqAdVerticalSwiper,
  type ZqAdVerticalSwiperProps,
  type ZqAdVerticalSwiperSlide,
} from "./ad_vertical_swiper.tsx";

const dataOf = ({ id, title }: ZqAdVerticalSwiperSlide) => new ReportableData({ elementType: title, elementId: id });

/** Rolling advertisements that report each tap and each line that is shown. */
export function ReportableZqAdVerticalSwiper({ onSlideTap, onSlideFocus, slides }: ZqAdVerticalSwiperProps) {
  return (
    <Reportable data={new ReportableData({ element: "activity" })}>
      {(node) => (
        <ZqAdVerticalSwiper
          slides={slides}
          onSlideTap={(slide, index) => {
            onSlideTap?.(slide, index);
            node.child(dataOf(slide)).reportTap();
          }}
          onSlideFocus={(slide, index) => {
            onSlideFocus?.(slide, index);
            node.child(dataOf(slide)).reportVisible();
          }}
        />
      )}
    </Reportable>
  );
}
