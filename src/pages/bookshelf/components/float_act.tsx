import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useLatest } from "#core/store/latest.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "../services/api.ts";
import type { FloatActModelData } from "../services/models/answers.ts";
import type { ShelfView } from "../shelf_view.ts";

/** The icon of a running activity, when there is one. */
export const FloatAct = observer(function FloatAct({ view, className }: { view: ShelfView; className?: string }) {
  const [act, setAct] = useState<FloatActModelData>();
  const latest = useLatest();
  useEffect(() => {
    latest
      .load(api.getAct, ({ data }) => setAct(data))
      .catch((error) => ZqLogger.debug(`the shelf shows no activity: ${error}`));
  }, [latest]);
  const url = act?.jumpUrl;
  if (!url || view.isManageMode) return null;
  const data = new ReportableData({
    eventType: "E",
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
