import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./native_overlay_replacer.module.css";
import { OverlayStandIn } from "./overlay_stand_in.ts";
import { PSRouteObserver } from "./route_observer.ts";

/** How long after a change of the page, or the reader's return to it, the overlays' picture is taken again. */
const REFRESH_DELAY = 300;

/** Safari 17.0 can't tell, but there nothing that is out of sight keeps its boxes. */
const isSeen = (view: Element) => view.checkVisibility?.() ?? view.getClientRects().length > 0;

interface NativeOverlayReplacerProps {
  /** Short names of the host's overlays that belong to this page, such as "tabBar". */
  overlayNames: readonly string[];
  children: ReactNode;
}

/**
 * Lets the host's overlays leave together with their page: when another page opens over it, a picture of them is
 * drawn into this page, and the real ones are hidden until that page closes.
 */
export const NativeOverlayReplacer = observer(function NativeOverlayReplacer(props: NativeOverlayReplacerProps) {
  const { overlayNames, children } = props;
  const { navigator, route, isInSight } = usePageContext();
  const anchor = useRef<HTMLSpanElement>(null);
  const [picture, setPicture] = useState("");
  const [standIn] = useState(() => {
    const observer = PSRouteObserver.of(navigator);
    const show = (bytes: BlobPart | null) => setPicture(bytes ? URL.createObjectURL(new Blob([bytes])) : "");
    return observer && overlayNames.length ? new OverlayStandIn(observer, overlayNames, show) : undefined;
  });

  useEffect(() => {
    void standIn?.follow(route);
  }, [standIn, route]);
  useEffect(() => {
    if (!isInSight) return; // they may look otherwise when the reader is back
    const refresh = () => void (anchor.current && isSeen(anchor.current) && standIn?.refresh());
    const timer = setTimeout(refresh, REFRESH_DELAY);
    return () => clearTimeout(timer);
  }, [standIn, children, isInSight]);
  useEffect(() => () => URL.revokeObjectURL(picture), [picture]);

  return (
    <>
      {children}
      <span ref={anchor} />
      {picture && <img className={css.picture} src={picture} alt="" />}
    </>
  );
});
