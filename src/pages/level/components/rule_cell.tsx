import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./rule_cell.module.css";

interface RuleCellProps {
  title: string;
  /** A page of the module, or a whole web address. */
  url: string;
  /** Its name in reports, and the page's id. */
  element: string;
  pageId?: string;
}

export const RuleCell = ({ title, url, ...names }: RuleCellProps) => (
  <ReportableLink
    url={url}
    data={new ReportableData({ page: "level", ...names })}
    isVisibleReporter={false}
    className={css.cell}
  >
    {title}
    <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(6)} height={ppx(10)} color="var(--color5)" />
  </ReportableLink>
);
