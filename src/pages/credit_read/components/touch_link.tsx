import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "../credit_read.module.css";

interface TouchLinkProps {
  text: string;
  url: string;
  element?: string;
  elementType?: string;
  /** Whether it is also reported that it has come into sight. */
  isVisibleReporter?: boolean;
}

/** A line that leads somewhere. */
export const TouchLink = ({ text, element, elementType, isVisibleReporter = false, url }: TouchLinkProps) => (
  <ReportableLink
    url={url}
    data={new ReportableData({ element, elementType })}
    isVisibleReporter={isVisibleReporter}
    className={css.link}
  >
    {text}
    <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
  </ReportableLink>
);
