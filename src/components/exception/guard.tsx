import type { ReactNode } from "react";
import { ErrorBoundary } from "#toolkit/error_boundary.tsx";
import css from "./guard.module.css";

/** The error boundary around each section and list item: it says what failed in its place, and a tap tries again. */
export const Guard = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary
    fallback={(retry) => (
      <button type="button" className={css.failure} onClick={retry}>
        出错啦，请重试
      </button>
    )}
  >
    {children}
  </ErrorBoundary>
);
