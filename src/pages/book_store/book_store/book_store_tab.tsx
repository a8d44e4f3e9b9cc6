import { type ReactNode, useEffect, useRef, useState } from "react";
import { CurrentScrollHost } from "#components/scroller/scroll_host.ts";
import { scrollToTop } from "#components/scroller/scroll_to_top.ts";
import { LoginButton } from "../components/login_button/login_button.tsx";
import css from "./book_store_tab.module.css";
import { PICTURE_END } from "./controller.ts";
import { useStoreController } from "./store_in_sight.tsx";
import type { StoreTabName } from "./store_tabs.ts";

/** The header's background comes in over this stretch of the scroll, in pixels. */
const FADE_START = 10;
const FADE_LENGTH = 200;

interface BookStoreTabProps {
  name: StoreTabName;
  /** Lies under the header, above the list, and scrolls away with it. */
  topPicture?: ReactNode;
  /** Stands still behind the list, from the top of the screen. */
  background?: ReactNode;
  /** The header's labels are light near the top, as on a picture. */
  isTitleOnPicture?: boolean;
  /** Behind the header while the list is at its top; absent: nothing. */
  barColor?: string;
  /** Whether new readers are invited to log in. */
  hasLoginButton?: boolean;
  /** The list frame. It scrolls below the header and under it. */
  children: ReactNode;
}

/**
 * What the store's tabs share: the list scrolls under the store's header, which takes its look from how far, and the
 * main tab bar leads back to its top.
 */
export function BookStoreTab(props: BookStoreTabProps) {
  const { name, topPicture, background, barColor, hasLoginButton = true, children } = props;
  const isTitleOnPicture = props.isTitleOnPicture ?? !!topPicture;
  const element = useRef<HTMLDivElement>(null);
  const bar = useRef<HTMLDivElement>(null);
  const store = useStoreController();
  const [tab] = useState(() => ({
    name,
    hasTopPicture: false,
    offset: 0,
    scrollToTop: () => scrollToTop(element.current!),
  }));
  const [host] = useState(() => ({
    element,
    get pinned() {
      return bar.current!.offsetHeight;
    },
  }));

  useEffect(() => store.attachTab(tab), [store, tab]);
  useEffect(() => {
    const scroller = element.current!;
    let shown = "";
    const followScroll = () => {
      tab.offset = scroller.scrollTop;
      const share = String(Math.min(Math.max(0, (tab.offset - FADE_START) / FADE_LENGTH), 1));
      if (share !== shown) bar.current!.style.setProperty("--shown", share); // unchanged, and setting it would restyle each frame
      shown = share;
      bar.current!.toggleAttribute("data-past-picture", tab.hasTopPicture && tab.offset > PICTURE_END);
      store.sync(tab);
    };
    // Not React's own: that one takes far longer than this, in every frame.
    scroller.addEventListener("scroll", followScroll, { passive: true });
    return () => scroller.removeEventListener("scroll", followScroll);
  }, [store, tab]);
  useEffect(() => {
    tab.hasTopPicture = isTitleOnPicture;
    store.sync(tab);
  }, [store, tab, isTitleOnPicture]);

  return (
    <div className={css.tab}>
      {background && (
        <div className={isTitleOnPicture ? `${css.background} ${css.shaded}` : css.background}>{background}</div>
      )}
      <div ref={element} className={css.scroller} data-scroller>
        <div className={css.top}>{topPicture}</div>
        <div className={css.list}>
          <CurrentScrollHost value={host}>{children}</CurrentScrollHost>
        </div>
      </div>
      <div ref={bar} className={css.bar} style={{ backgroundColor: barColor }} />
      {hasLoginButton && <LoginButton />}
    </div>
  );
}
