import { Application } from "#core/application.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./records_link.module.css";

/** In the header: leads to what the reader has paid for the membership. */
export function RecordsLink() {
  const context = usePageContext();
  const open = () => void Application.router.navigateTo(context, "/my/upgraded/membership/record");
  return (
    <Reportable data={new ReportableData({ element: "trades" })}>
      {(node) => (
        <button type="button" className={css.records} onClick={node.onTap(open)}>
          交易记录
        </button>
      )}
    </Reportable>
  );
}
