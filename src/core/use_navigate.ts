import type { NavigateOptions } from "#packages/ktrouter/router.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { Application } from "./application.ts";

/**
 * Opens pages, links and screens of the app from the page that this component stands on. For what a page is closed with, await
 * `Application.router.navigateTo`.
 */
export function useNavigate() {
  const context = usePageContext();
  return (url: string, options?: NavigateOptions) => void Application.router.navigateTo(context, url, options);
}
