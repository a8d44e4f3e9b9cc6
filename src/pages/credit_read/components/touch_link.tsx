import { Application } from "#core/application.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "../credit_read.module.css";

/** A line that leads somewhere. */
export function TouchLink({ text, url, element }: { text: string; url: string; element: string }) {
  const context = usePageContext();
  return (
    <Reportable data={new ReportableData({ element })}>
      {(node) => (
        <button
          type="button"
          className={css.link}
          onClick={node.onTap(() => void Application.router.navigateTo(context, url))}
        >
          {text}
          <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(4)} height={ppx(8)} />
        </button>
      )}
    </Reportable>
  );
}
