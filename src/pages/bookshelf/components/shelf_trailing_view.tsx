import { observer } from "mobx-react-lite";
import { hibridge } from "#core/channels/channels.ts";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { LOGGING_IN, whoActs } from "#core/user/user.ts";
import { within } from "#packages/kt_foundation/within.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { ShelfView } from "../shelf_view.ts";
import css from "./shelf_header.module.css";

const data = new ReportableData({ element: "booklist" });

/** The right end of the header: what else the reader keeps, or ticking everything. */
export const ShelfTrailingView = observer(function ShelfTrailingView({ view }: { view: ShelfView }) {
  const navigate = useNavigate();
  const taps = useOneAtATime();
  if (view.isManageMode) {
    return (
      <button type="button" className={css.all} onClick={() => view.tickAll()}>
        {view.isSelectAll ? "取消全选" : "全选"}
      </button>
    );
  }
  const openLists = async () => {
    if (await whoActs()) navigate("/my/booklist");
  };
  const openRecords = async () => {
    if (await whoActs()) void hibridge.invoke("/bookshelf/records");
  };
  return (
    <div className={css.links}>
      <Reportable data={data}>
        {(node) => (
          <button type="button" onClick={node.onTap(openLists)}>
            书单
          </button>
        )}
      </Reportable>
      <button type="button" onClick={() => void taps.run(() => within(LOGGING_IN, openRecords()))}>
        记录
      </button>
    </div>
  );
});
