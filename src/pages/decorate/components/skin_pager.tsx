import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { flag } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Storage } from "#core/storage/storage.ts";
import { useReportable } from "#packages/reportable/reportable.tsx";
import { followPages } from "#packages/zq_player/follow_pages.ts";
import type { Background, Theme } from "../services/decorations.ts";
import type { Skin } from "../services/skins.ts";
import { PreviewTip } from "./preview_tip.tsx";
import css from "./skin_pager.module.css";
import { SkinPreview } from "./skin_preview.tsx";

const TIP_SHOWN = "decoratePreviewScreenTipShown";

interface SkinPagerProps {
  kind: Skin;
  items: readonly (Theme | Background)[];
  initialId?: string;
  /** Says that one can swipe, until the reader has done so once. */
  hasTip?: boolean;
}

/** Themes or backgrounds over the whole screen, one a page, which the reader swipes up and down. */
export function SkinPager({ kind, items, initialId, hasTip = false }: SkinPagerProps) {
  const node = useReportable();
  const pager = useRef<HTMLDivElement>(null);
  const [shownId, setShownId] = useState(initialId);
  const [isTipped, setTipped] = useState(false);
  /** The pages beside it are ready too. */
  const centre = Math.max(
    0,
    items.findIndex(({ id }) => id === shownId),
  );

  // The page that is shown stays when the list has changed around it.
  useLayoutEffect(() => {
    pager.current!.scrollTop = centre * pager.current!.clientHeight;
  }, [items]);

  const hasMore = items.length > 1;
  useEffect(() => {
    if (hasTip && hasMore) void Storage.getItem(TIP_SHOWN, flag).then((isShown) => setTipped(!isShown));
  }, [hasTip, hasMore]);

  const arrived = useRef(centre);
  const arrive = useEffectEvent((page: number) => {
    if (page === arrived.current) return;
    arrived.current = page;
    node?.child(new ReportableData({ element: "slide" })).reportTap();
    if (!isTipped) return;
    setTipped(false);
    void Storage.setItem(TIP_SHOWN, true);
  });
  const rest = useEffectEvent(() => setShownId(items[arrived.current]?.id));
  useEffect(() => followPages(pager.current!, { onArrive: (page) => arrive(page), onRest: () => rest() }), []);

  return (
    <>
      <div ref={pager} className={css.pager}>
        {items.map((item, i) => {
          const isNear = Math.abs(i - centre) < 2;
          return (
            <section key={item.id} className={css.page} data-near={isNear} inert={i !== centre}>
              {isNear && <SkinPreview kind={kind} item={item} />}
            </section>
          );
        })}
      </div>
      {hasTip && <PreviewTip text={kind === "theme" ? "上拉切换主题" : "上拉切换背景"} isShown={isTipped} />}
    </>
  );
}
