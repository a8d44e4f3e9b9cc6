import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import css from "./records_link.module.css";

const data = new ReportableData({ element: "trades" });

/** In the header: leads to what the reader has paid for the membership. */
export const RecordsLink = () => (
  <ReportableLink url="/my/upgraded/membership/record" data={data} isVisibleReporter={false} className={css.records}>
    交易记录
  </ReportableLink>
);
