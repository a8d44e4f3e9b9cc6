import { ReportableLink } from "#components/link/reportable_link.tsx";
import { Carousel } from "#components/swiper/carousel.tsx";
import { model, readItems, text } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./notice_swiper_module.module.css";

class Notice extends model({
  /** What kind of notice it is, in a word. */
  typeName: text,
  title: text,
}) {}

const DATA = new ReportableData({ element: "textlink" });

/** Notices that take turns in one line, which leads to all of them. */
export const NoticeSwiperModule = ({ url, items }: { url?: string; items: readonly Notice[] }) => (
  <ReportableLink url={url} data={DATA} className={css.strip}>
    <Carousel axis="y">
      {items.map(({ typeName, title }, i) => (
        <span key={i} className={css.line}>
          <span className={css.type}>{typeName}</span>
          <span className={css.title}>{title}</span>
          <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
        </span>
      ))}
    </Carousel>
  </ReportableLink>
);

NoticeSwiperModule.build = ({ url, items }: { url?: string; items: readonly unknown[] }) => (
  <NoticeSwiperModule url={url} items={readItems(items, (notice) => Notice.decode(notice))} />
);
