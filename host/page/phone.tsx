/*
 * Draws the phone from the host's state, in layers: the web view, at most one native screen, the
 * back swipe and the system's bars. Phone decides which layers are there, and Bars draws the
 * status bar and, by platform, the home indicator or a back button that calls host.back.
 */
import { observer } from "mobx-react-lite";
import { BackSwipe } from "./back_swipe.tsx";
import type { Host } from "./host.ts";
import { NativeScreen } from "./native_screen.tsx";
import css from "./phone.module.css";
import { WebView } from "./web_view.tsx";

/** The phone: the module in its web view, the app's own screens over it, and the bars that the system draws. */
export const Phone = observer(function Phone({ host }: { host: Host }) {
  const { platform, theme } = host.settings;
  // With "/_main", a native screen and a "/modal" page on the stack, this is the native screen
  // though the modal is in front, so it gets the class below instead of over. An ordinary module
  // page in front leaves it undefined.
  const native = host.nativeInSight;
  // The module's own wish goes before the theme. Neither counts while a native screen is in front,
  // as data-dark is false then.
  const hasLightIcons = host.statusBar ? host.statusBar === "light" : theme === "dark";
  // The web view stays mounted beneath native screens, so the module keeps its state; only a new
  // host.starts changes its key and loads it afresh. Native screens are keyed by address, so the
  // same URL opened twice does not share content.
  return (
    <main
      className={host.isBare ? css.bare : css.phone}
      data-platform={platform}
      data-dark={hasLightIcons && !host.front.isNative}
    >
      <div className={css.screen}>
        <div className={css.content}>
          <WebView key={host.starts} host={host} />
          {native && (
            <div key={native.address} className={native === host.front ? css.over : css.below}>
              <NativeScreen host={host} url={native.url} />
            </div>
          )}
          {platform === "ios" && host.screens.length > 1 && host.front.canSwipe && <BackSwipe host={host} />}
        </div>
        {!host.isBare && <Bars host={host} />}
      </div>
    </main>
  );
});

/** What the system draws over the app. */
const Bars = observer(({ host }: { host: Host }) => (
  <>
    <div className={css.statusBar} hidden={host.isStatusBarHidden}>
      <span>9:41</span>
      <svg viewBox="0 0 66 12" width="66" height="12" fill="currentColor" aria-hidden="true">
        <path
          d="M0 8h3v4H0Zm5-2.5h3V12H5ZM10 3h3v9h-3Zm5-3h3v12h-3Z"
          opacity={host.settings.network === "none" ? 0.3 : 1}
        />
        {host.settings.network === "wifi" && <path d="M30 12 20.5 3.2a13.5 13.5 0 0 1 19 0Z" />}
        <rect x="44.5" y=".5" width="18" height="11" rx="3" fill="none" stroke="currentColor" opacity=".5" />
        <path d="M46 2h13v8H46Zm18 2.5a2 2 0 0 1 0 3Z" />
      </svg>
    </div>
    {host.settings.platform === "ios" ? (
      <div className={css.homeIndicator} />
    ) : (
      <nav className={css.navigationBar}>
        <button type="button" aria-label="Back" onClick={() => host.back()}>
          <svg viewBox="0 0 20 20" width="20" height="20" aria-hidden="true">
            <path d="M14.5 3.5v13L4 10Z" fill="none" stroke="currentColor" strokeWidth="1.8" strokeLinejoin="round" />
          </svg>
        </button>
      </nav>
    )}
  </>
));
