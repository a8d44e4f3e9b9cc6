import type { ReactNode } from "react";
import { ErrorBoundary } from "#toolkit/error_boundary.tsx";
import css from "./guard.module.css";

/** Around each page, section and list item: one that fails says so in its place, and the rest stays usable. */
export const Guard = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary fallback={<div className={css.failure}>出错啦，请重试</div>}>{children}</ErrorBoundary>
);
