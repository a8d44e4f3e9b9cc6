/*
 * Opens a web view on a page of its own, once for each button. The first two show the same
 * built-in document, with and without the theme; the others try an outside page, an empty address,
 * and a view whose navigation handler answers false.
 */
import { ZqWebView } from "#components/web_view/web_view.tsx";
import { ZqTheme } from "#core/theme/theme.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "../components/demo_button.tsx";
import { Sample } from "../components/sample.tsx";

const PAGE = `<!doctype html><h1>协议</h1><p>${"我们重视您的隐私。".repeat(200)}</p><a href="https://example.com/more">更多</a>`;
/**
 * Percent-encoding lets the markup and the Chinese text stand in an address; a raw `#`, for one,
 * would cut the document off as a fragment.
 */
const OWN = `data:text/html;charset=utf-8,${encodeURIComponent(PAGE)}`;

export default function WebViews() {
  const { navigator } = usePageContext();
  const open = (view: React.ReactNode) => void navigator.push({ content: view });
  // The colours are read while rendering, but the rules built from them reach the document only in
  // `onPageFinished`, once there is a page to style.
  const { primaryBgColor1, color1, primary1 } = ZqTheme.data;
  const rules = `body { background: ${primaryBgColor1}; color: ${color1} } a { color: ${primary1} }`;
  return (
    <Sample title="ZqWebView">
      <DemoButton
        label="自带文档"
        onTap={() =>
          open(
            <ZqWebView
              title="隐私协议"
              url={OWN}
              followTheme
              onPageFinished={(_, controller) => controller.injectStyle(rules)}
            />,
          )
        }
      />
      <DemoButton label="日间颜色" onTap={() => open(<ZqWebView title="隐私协议" url={OWN} />)} />
      <DemoButton label="外部网页" onTap={() => open(<ZqWebView title="外部网页" url="https://example.com/" />)} />
      <DemoButton label="还没有网址" onTap={() => open(<ZqWebView title="吐个槽" url="" followTheme />)} />
      <DemoButton
        label="由应用打开"
        onTap={() =>
          open(<ZqWebView title="用户协议" url="https://example.com/" onNavigationRequest={() => false} followTheme />)
        }
      />
    </Sample>
  );
}
