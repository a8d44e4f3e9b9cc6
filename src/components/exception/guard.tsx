import type { ReactNode } from "react";
import { ErrorBoundary } from "#toolkit/error_boundary.tsx";
import css from "./guard.module.css";

/** Around each section and list item: one that fails says so in its place, where a tap tries again. */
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
