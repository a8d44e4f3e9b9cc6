import { observer } from "mobx-react-lite";
import { type CSSProperties, useEffect, useState } from "react";
import { ExceptionWidget } from "#components/exception/exception.tsx";
import { ZqHeader, ZqHeaderBackButton, ZqHeaderTitle } from "#components/header/header.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Application } from "#core/application.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { ZqThemeData } from "#core/theme/data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import { useNavigate } from "#core/use_navigate.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { OwnDocument, type WebViewController } from "./own_document.tsx";
import { useFrameHistory } from "./use_frame_history.ts";
import { WebPage } from "./web_page.tsx";
import css from "./web_view.module.css";

/** Lets the new page draw itself before it fades in. */
const DRAWING = 100;

interface ZqWebViewProps {
  title: string;
  /** A web page, or a document of our own as a "data:" address. Empty: nothing to show yet. */
  url: string;
  /** What a web page is first asked with, as when a form is sent. */
  form?: Readonly<Record<string, string>>;
  /** Without it the page keeps the colours of the day. */
  followTheme?: boolean;
  /** Decides on a tapped link: true opens it. */
  onNavigationRequest?: (url: string, controller: WebViewController) => boolean | Promise<boolean>;
  onPageFinished?: (url: string, controller: WebViewController) => void;
  /** False: the header's back button closes the page, however many pages the reader has gone through. */
  canGoBack?: () => boolean | Promise<boolean>;
}

/**
 * A page that shows web content. Foreign pages can be neither styled nor watched in a frame: with one of the handlers
 * they open in the host's own web view instead.
 */
export const ZqWebView = observer(function ZqWebView(props: ZqWebViewProps) {
  const { title, url, form, followTheme = false, onNavigationRequest, onPageFinished, canGoBack } = props;
  const context = usePageContext();
  const navigate = useNavigate();
  const [isLoaded, setLoaded] = useState(false);
  const isOwn = url.startsWith("data:");
  const isForHost = !!url && !isOwn && !!(onNavigationRequest || onPageFinished);
  useEffect(() => {
    if (!isForHost) return;
    navigate(url);
    Application.router.pop(context);
  }, [isForHost, context, url]);

  // A frame that finds no network would show the browser's own sign for that.
  const [isOffline, setOffline] = useState(() => DioManager.isOffline);
  const isFromWeb = !!url && !isOwn && !isForHost;
  const isFramed = isFromWeb && !isOffline;
  const close = () => Application.router.pop(context);
  useFrameHistory(isFramed, close);
  const goBack = async () => {
    if (isFramed && (!canGoBack || (await canGoBack()))) history.back();
    else close();
  };

  const finish = () => setTimeout(() => setLoaded(true), DRAWING);
  const openLink = async (link: string, controller: WebViewController) => {
    const isAsked = /^(https?|zqreader|internal):/.test(link) && onNavigationRequest;
    if (isAsked && !(await onNavigationRequest(link, controller))) return;
    navigate(link);
  };
  const frame = { title, className: `${css.frame} ${isLoaded ? css.loaded : ""}` };
  return (
    <div className={css.page} style={followTheme ? undefined : dayColors()}>
      <ZqHeader
        leading={<ZqHeaderBackButton color="var(--color1)" onTap={goBack} />}
        middle={<ZqHeaderTitle title={title} />}
        statusBarType={followTheme || !ZqTheme.data.isDark ? "dark" : "light"}
      />
      <div className={css.body}>
        {isFromWeb && isOffline ? (
          <ExceptionWidget.offline onRetry={() => setOffline(DioManager.isOffline)} />
        ) : (
          !isLoaded && <ZqImage className={css.loading} src="resources/imgs/scroller-loading.webp" />
        )}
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
        {isFramed && <WebPage {...frame} url={url} form={form} onLoad={finish} />}
      </div>
    </div>
  );
});

function dayColors() {
  const { primaryBgColor1, color1, color3 } = ZqThemeData.defaultDay();
  return {
    "--primaryBgColor1": primaryBgColor1,
    "--color1": color1,
    "--color3": color3,
    colorScheme: "light",
  } as CSSProperties;
}
