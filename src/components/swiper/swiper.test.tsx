// @vitest-environment happy-dom
import { act } from "react";
import { createRoot } from "react-dom/client";
import { expect, test, vi } from "vitest";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqAdVerticalSwiperSlide } from "./ad_vertical_swiper.tsx";
import { barShares } from "./long_pagination.tsx";
import { ReportableZqSwiper } from "./reportable_swiper.tsx";
import { ZqSwiperSlide } from "./swiper.tsx";

test("slides are read from either set of keys", () => {
  const banners = [
    { adId: "7", title: "t", adImgUrl: "a.png", adJumpUrl: "zqreader://bookstore" },
    { title: "t", imgUrl: "b.png", url: "https://x.example/?next=zqreader://a" },
    {},
  ];
  expect(ZqSwiperSlide.multipleDecode(banners)).toMatchObject([
    { id: "7", imgUrl: "a.png", url: "/bookstore" },
    { id: "t", imgUrl: "b.png", url: "https://x.example/?next=/a" },
    { id: undefined, url: undefined },
  ]);
  expect(() => ZqSwiperSlide.multipleDecode([{ adId: 7 }])).toThrow("adId");
  const line = { addId: 7, id: 8, adTitle: "标题", adDesc: "活动", tipBgColor: ["#fff", "#000"] };
  expect(ZqAdVerticalSwiperSlide.decode(line)).toMatchObject({ id: "7", title: "标题", tip: "活动" });
  expect(() => ZqAdVerticalSwiperSlide.decode({ addId: "x" })).toThrow("addId");
});

test.each([
  [3, 1, [0, 1, 0]],
  [3, 1.5, [0, 0.5, 0.5]],
  [3, 2.25, [0.25, 0, 0.75]],
])("of %i bars at %f the moving ones share length and colour", (count, position, shares) => {
  expect(barShares(count, position)).toEqual(shares);
});

test("a tap on a banner is reported after the page's own work", async () => {
  vi.stubGlobal("IS_REACT_ACT_ENVIRONMENT", true);
  const place = document.createElement("div");
  const root = createRoot(place);
  const done: unknown[] = [];
  const slides = [ZqSwiperSlide.fromJson({ adId: "7", adImgUrl: "a.png", adJumpUrl: "/x" })];
  const controller = { tapReporter: (map: object) => done.push(map) } as any;
  await act(async () =>
    root.render(
      <Reportable controller={{ mergeData: (a: object, b: object) => ({ ...a, ...b }), ...controller }}>
        <ReportableZqSwiper
          data={new ReportableData({ element: "banner" })}
          slides={slides}
          onSlideTap={(slide, index) => done.push([slide.url, index])}
        />
      </Reportable>,
    ),
  );
  place.querySelector("button")!.click();
  expect(done).toEqual([["/x", 0], expect.objectContaining({ uiname: "banner", dt: "adid", did: "7", rankid: "0" })]);
  await act(async () => root.unmount());
});
