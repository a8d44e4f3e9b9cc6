import { observer } from "mobx-react-lite";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useOfReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "../services/api.ts";
import type { ShelfView } from "../shelf_view.ts";

/** The icon of a running activity, when there is one. */
export const FloatAct = observer(function FloatAct({ view, className }: { view: ShelfView; className?: string }) {
  const onFailure = (error: unknown) => ZqLogger.debug(`the shelf shows no activity: ${error}`);
  const act = useOfReader(async () => (await api.getAct()).data, { onFailure });
  const url = act?.jumpUrl;
  if (!url || !view.isReady || view.isManageMode) return null; // its reports name the order of the books, too
  const data = new ReportableData({
    element: "operations",
    elementType: String(act.adId ?? 0),
    elementId: encodeURIComponent(url),
    extend1: { url },
  });
  return (
    <ReportableLink url={url} data={data} label="活动" className={className}>
      <ZqImage src={act.imgUrl} width={ppx(64)} height={ppx(64)} />
    </ReportableLink>
  );
});
