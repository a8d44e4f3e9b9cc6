import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./all_ranks_button.module.css";

/** Leads from the members' favourites to all ranks. */
export function AllRanksButton({ module }: { module: string }) {
  const navigate = useNavigate();
  const open = () => navigate("/rank?rankId=yup_zq_hyyd_a");
  return (
    <Reportable data={new ReportableData({ module, element: "seeall" })}>
      {(node) => (
        <div className={css.row}>
          <button type="button" className={css.button} onClick={node.onTap(open)}>
            查看全部榜单
          </button>
        </div>
      )}
    </Reportable>
  );
}
