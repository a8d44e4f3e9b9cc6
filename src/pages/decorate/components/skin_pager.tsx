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

/** Which of the items is shown. It stays when the list has changed around it; when it has gone, the next one shows. */
function usePlace(items: SkinPagerProps["items"], initialId: string | undefined) {
  const placeOf = (id: string | undefined) => items.findIndex((item) => item.id === id);
  const [shown, setShown] = useState({ items, index: Math.max(0, placeOf(initialId)) });
  if (shown.items !== items) {
    const place = placeOf(shown.items[shown.index]?.id);
    setShown({ items, index: place < 0 ? Math.min(shown.index, items.length - 1) : place });
  }
  return [shown.index, (index: number) => setShown({ items, index })] as const;
}

/** Themes or backgrounds over the whole screen, one a page, which the reader swipes up and down. */
export function SkinPager({ kind, items, initialId, hasTip = false }: SkinPagerProps) {
  const node = useReportable();
  const pager = useRef<HTMLDivElement>(null);
  const [isTipped, setTipped] = useState(false);
  /** The pages beside it are ready too. */
  const [centre, setCentre] = usePlace(items, initialId);
  const arrived = useRef(centre);
  const stand = useEffectEvent(() => {
    arrived.current = centre;
    pager.current!.scrollTop = centre * pager.current!.clientHeight;
  });
  const before = useRef(centre);
  useLayoutEffect(() => {
    if (centre !== before.current) stand(); // otherwise the reader may just be swiping
  }, [items]);
  useLayoutEffect(() => {
    before.current = centre;
  }, [centre]);
  useLayoutEffect(() => {
    stand();
    const sizes = new ResizeObserver(() => stand()); // old web views give it no room while another page covers it
    sizes.observe(pager.current!);
    return () => sizes.disconnect();
  }, []);

  const hasMore = items.length > 1;
  useEffect(() => {
    if (hasTip && hasMore) void Storage.getIfReady(TIP_SHOWN, flag).then((isShown) => setTipped(!isShown));
  }, [hasTip, hasMore]);

  const arrive = useEffectEvent((page: number) => {
    if (page === arrived.current) return;
    arrived.current = page;
    node?.child(new ReportableData({ element: "slide" })).reportTap();
    if (!isTipped) return;
    setTipped(false);
    void Storage.setItem(TIP_SHOWN, true);
  });
  const rest = useEffectEvent(() => {
    if (arrived.current !== centre) setCentre(arrived.current);
  });
  useEffect(() => followPages(pager.current!, { onArrive: (page) => arrive(page), onRest: () => rest() }), []);

  return (
    <>
      <div ref={pager} className={css.pager}>
        {items.map((item, i) => {
          const isNear = Math.abs(i - centre) < 2;
          return (
            <section key={item.id} className={css.page} data-near={isNear} inert={i !== centre}>
              {isNear && <SkinPreview kind={kind} item={item} isShown={i === centre} />}
            </section>
          );
        })}
      </div>
      {hasTip && <PreviewTip text={kind === "theme" ? "上拉切换主题" : "上拉切换背景"} isShown={isTipped} />}
    </>
  );
}
