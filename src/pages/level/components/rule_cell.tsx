import { Application } from "#core/application.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./rule_cell.module.css";

interface RuleCellProps {
  title: string;
  /** A page of the module, or a whole web address. */
  url: string;
  /** Its name in reports, and the page's id. */
  element: string;
  pageId?: string;
}

export function RuleCell({ title, url, element, pageId }: RuleCellProps) {
  const context = usePageContext();
  return (
    <Reportable data={new ReportableData({ page: "level", pageId, element })}>
      {(node) => (
        <button
          type="button"
          className={css.cell}
          onClick={node.onTap(() => void Application.router.navigateTo(context, url))}
        >
          {title}
          <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(6)} height={ppx(10)} color="var(--color5)" />
        </button>
      )}
    </Reportable>
  );
}
