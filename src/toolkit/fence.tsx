import { type ComponentType, createContext, type ReactNode, use, useEffect } from "react";
import { ErrorBoundary } from "./error_boundary.tsx";
import { usePageContext } from "./page_context.ts";
import { isPage, type Route } from "./route.ts";

interface Failures {
  /** Stands in the place of a page that can't be drawn. */
  Page: ComponentType<{ onRetry: () => void }>;
  /** Tells the reader of a dialog or sheet that did not come. */
  tell: () => void;
}

/** How failures look. The application says so once, around everything. */
export const Failures = createContext<Failures>({ Page: () => null, tell() {} });

/** What fails to draw leaves the rest as it is: a page can be tried again or left, a dialog or sheet goes away. */
export function Fence({ route, children }: { route: Route; children: ReactNode }) {
  const { Page } = use(Failures);
  return (
    <ErrorBoundary fallback={(retry) => (isPage(route) ? <Page onRetry={retry} /> : <GoneAway />)}>
      {children}
    </ErrorBoundary>
  );
}

function GoneAway() {
  const { tell } = use(Failures);
  const { close } = usePageContext();
  useEffect(() => {
    close();
    tell();
  }, [close, tell]);
  return null;
}
