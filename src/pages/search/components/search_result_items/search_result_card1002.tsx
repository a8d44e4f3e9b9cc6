import { ZqImage } from "#components/image/image.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { ResultOf } from "../../services/result_cards.ts";
import css from "./cards.module.css";

/** A picture that leads to an activity. */
export const SearchResultCard1002 = ({ info: { title, imageUrl, linkUrl } }: ResultOf<1002>) => (
  <ReportableLink
    url={linkUrl}
    data={new ReportableData({ element: "activity", elementType: title, elementId: linkUrl })}
    label={title}
    className={css.banner}
  >
    <ZqImage src={imageUrl} className={css.picture} />
  </ReportableLink>
);
