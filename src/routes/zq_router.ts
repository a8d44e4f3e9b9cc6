import type { ReactNode } from "react";
import { ChangeTabbarSelectedEvent, changeTabbarSelected, isTabUrl } from "#components/main_tabs/main_tabs.ts";
import { Application } from "#core/application.ts";
import { queryItems } from "#packages/kt_foundation/url.ts";
import { KTRouter } from "#packages/ktrouter/router.ts";
import type { AppRoute } from "#packages/ktrouter/router_tree.ts";
import { stackExchange } from "#packages/page_stack/stack_exchange.ts";
import { ZqNavigator } from "#packages/zq_navigator/zq_navigator.ts";

/** How long a page that closes with an animation of its own keeps its container. */
const MODAL_CLOSING = 300;

/** Takes the keyboard away. */
function dropFocus() {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

/** The host follows a tab URL too, unless it says otherwise. */
function isForHost(url: string) {
  const [, value = "true"] = queryItems(url).find(([key]) => key === "needPopToRoot") ?? [];
  return value === "true";
}

/** The module's router: what it does not draw goes to the host, and so does the closing of a container's last page. */
export function createRouter(
  routes: readonly Pick<AppRoute, "path" | "handler">[],
  pageWrapper: (page: ReactNode) => ReactNode,
) {
  const router = new KTRouter({
    notFoundHandler: (_, url) => ZqNavigator.navigateTo(url),

    beforeNavigate(_, __, { path: url = "" }, next) {
      if (!isTabUrl(url)) return next(true);
      if (isForHost(url)) ZqNavigator.navigateTo(url);
      Application.eventBus.fire(new ChangeTabbarSelectedEvent(changeTabbarSelected, url));
    },

    beforePop({ container }, top, below, next) {
      dropFocus();
      if (below) return next(true);
      const url = top?.path ?? "";
      if (!container || isTabUrl(url)) return;
      if (url.startsWith("/modal")) setTimeout(() => stackExchange.popNative(container.address, false), MODAL_CLOSING);
      else void stackExchange.popNative(container.address);
    },
  });
  for (const route of routes) router.define({ ...route, transitionType: "native", pageWrapper });
  ZqNavigator.registPaths(routes.map(({ path }) => path));
  return router;
}
