/*
 * Shows one advertisement as a picture that links to its target, and reports it under the id of
 * the advertisement. `TopBannerModel` decodes the record that `TopBanner` draws.
 */
import { ZqImage } from "#components/image/image.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { model, text } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import css from "./top_banner.module.css";

export class TopBannerModel extends model({ adId: text, adImgUrl: text, adJumpUrl: text }) {}

/** The advertisement at the top of the store, under its header. */
export function TopBanner({ data }: { data: TopBannerModel }) {
  // The picture's address is reported too, as an empty text if the record has none.
  const report = new ReportableData({
    pageId: "top",
    module: "banner",
    element: "banner",
    elementType: "adid",
    elementId: data.adId,
    extend1: { url: data.adImgUrl ?? "" },
  });
  return (
    <ReportableLink url={data.adJumpUrl} data={report} label="广告" className={css.banner}>
      <ZqImage src={data.adImgUrl} className={css.picture} />
    </ReportableLink>
  );
}
