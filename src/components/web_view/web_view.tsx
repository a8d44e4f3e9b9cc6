import { type CSSProperties, useEffect, useState } from "react";
import { ZqHeader, ZqHeaderBackButton, ZqHeaderTitle } from "#components/header/header.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Application } from "#core/application.ts";
import { ZqThemeData } from "#core/theme/data.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { FrameHistory } from "./frame_history.ts";
import { OwnDocument, type WebViewController } from "./own_document.tsx";
import css from "./web_view.module.css";

/** Lets the new page draw itself before it fades in. */
const DRAWING = 100;

interface ZqWebViewProps {
  title: string;
  /** A web page, or a document of our own as a "data:" address. Empty: nothing to show yet. */
  url: string;
  /** Without it the page keeps the colours of the day. */
  followTheme?: boolean;
  /** Decides on a tapped link: true opens it. */
  onNavigationRequest?: (url: string, controller: WebViewController) => boolean | Promise<boolean>;
  onPageFinished?: (url: string, controller: WebViewController) => void;
}

/**
 * A page that shows web content. Foreign pages can be neither styled nor watched in a frame: with one of the handlers
 * they open in the host's own web view instead.
 */
export function ZqWebView({ title, url, followTheme = false, onNavigationRequest, onPageFinished }: ZqWebViewProps) {
  const context = usePageContext();
  const [isLoaded, setLoaded] = useState(false);
  const [steps] = useState(() => new FrameHistory());
  const isOwn = url.startsWith("data:");
  const isForHost = !!url && !isOwn && !!(onNavigationRequest || onPageFinished);
  useEffect(() => {
    if (!isForHost) return;
    void Application.router.navigateTo(context, url);
    Application.router.pop(context);
  }, [isForHost, context, url]);

  const finish = () => setTimeout(() => setLoaded(true), DRAWING);
  const openLink = async (link: string, controller: WebViewController) => {
    const isAsked = /^(https?|zqreader|internal):/.test(link) && onNavigationRequest;
    if (isAsked && !(await onNavigationRequest(link, controller))) return;
    void Application.router.navigateTo(context, link);
  };
  const frame = { title, className: `${css.frame} ${isLoaded ? css.loaded : ""}` };
  return (
    <div className={css.page} style={followTheme ? undefined : dayColors()}>
      <ZqHeader
        leading={
          <ZqHeaderBackButton color="var(--color1)" onTap={() => steps.goBack() || Application.router.pop(context)} />
        }
        middle={<ZqHeaderTitle title={title} />}
      />
      <div className={css.body}>
        {!isLoaded && <ZqImage className={css.loading} src="resources/imgs/scroller-loading.webp" />}
        {isOwn && (
          <OwnDocument
            {...frame}
            address={url}
            onLink={openLink}
            onLoad={(controller) => {
              onPageFinished?.(url, controller);
              finish();
            }}
          />
        )}
        {url && !isOwn && !isForHost && (
          <iframe
            {...frame}
            src={url}
            sandbox={sandboxFor(url)}
            onLoad={() => {
              steps.begin();
              finish();
            }}
          />
        )}
      </div>
    </div>
  );
}

/** A web page may run, but neither leave its frame nor reach this window and the host behind it. */
function sandboxFor(url: string) {
  const isForeign = new URL(url, location.href).origin !== location.origin;
  return `allow-scripts allow-forms ${isForeign ? "allow-same-origin" : ""}`;
}

function dayColors() {
  const { primaryBgColor1, color1 } = ZqThemeData.defaultDay();
  return { "--primaryBgColor1": primaryBgColor1, "--color1": color1, colorScheme: "light" } as CSSProperties;
}
