import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./native_overlay_replacer.module.css";
import { type NativeOverlayConfig, PSRouteObserver } from "./route_observer.ts";
import { stackExchange } from "./stack_exchange.ts";

/** The picture is on the screen by then, and the real overlay may go unseen. */
const HIDE_DELAY = 100;
/** How long after a change of the page the overlays' picture is taken again. */
const SNAPSHOT_DELAY = 300;

const addressOf = ({ container }: PageContext) => {
  if (!container) throw new Error("This page stands in no container of the host.");
  return container.address;
};

async function overlaysOf(context: PageContext, shortNames: string[]) {
  const names = await stackExchange.getOverlayNames(addressOf(context));
  return names.filter((name) => shortNames.includes(name.slice(name.lastIndexOf("-") + 1)));
}

interface NativeOverlayReplacerProps {
  /** Short names of the host's overlays that belong to this page, such as "tabBar". */
  overlayNames: string[];
  children: ReactNode;
}

/**
 * Lets the host's overlays leave together with their page: when another page opens over it, a picture of them is
 * drawn into this page, and the real ones are hidden until that page closes.
 */
export function NativeOverlayReplacer({ overlayNames, children }: NativeOverlayReplacerProps) {
  const context = usePageContext();
  const anchor = useRef<HTMLSpanElement>(null);
  const snapshot = useRef<Uint8Array<ArrayBuffer> | undefined>(undefined);
  const [isReady, setIsReady] = useState(!overlayNames.length);
  const [picture, setPicture] = useState<string>();

  const takeSnapshot = async (names: string[]) => {
    snapshot.current = await stackExchange.overlayTexture(addressOf(context), names);
  };
  const draw = async (names: string[]) => {
    if (!snapshot.current?.length) await takeSnapshot(names);
    setPicture(URL.createObjectURL(new Blob([snapshot.current!])));
  };
  const configure = (configs: NativeOverlayConfig[], isHiding: boolean) => {
    if (isHiding) void draw(configs.map(({ name }) => name));
    else setPicture(undefined);
    const wire = Object.fromEntries(
      configs.map(({ name, isHidden }) => [
        name,
        { hidden: isHidden ? 1 : 0, alpha: isHidden ? 0 : 1, animation: 1 } as const,
      ]),
    );
    setTimeout(() => stackExchange.configOverlays(addressOf(context), wire), isHiding ? HIDE_DELAY : 0);
  };

  const register = useEffectEvent(async () => {
    if (!overlayNames.length) return;
    try {
      const names = await overlaysOf(context, overlayNames);
      void takeSnapshot(names);
      PSRouteObserver.of(context.navigator)?.registerAutoPushHiding(names, configure);
    } finally {
      setIsReady(true);
    }
  });
  useEffect(() => void register(), []);

  const refresh = useEffectEvent(async () => {
    if (!overlayNames.length || !anchor.current?.checkVisibility()) return;
    await takeSnapshot(await overlaysOf(context, overlayNames));
  });
  useEffect(() => {
    const timer = setTimeout(() => void refresh(), SNAPSHOT_DELAY);
    return () => clearTimeout(timer);
  }, [children]);

  useEffect(() => () => URL.revokeObjectURL(picture ?? ""), [picture]);

  if (!isReady) return null;
  return (
    <>
      {children}
      <span ref={anchor} />
      {picture && <img className={css.picture} src={picture} alt="" />}
    </>
  );
}
