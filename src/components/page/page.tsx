import type { ReactNode } from "react";
import { ZqHeader, type ZqHeaderProps } from "#components/header/header.tsx";
import { isHome } from "#components/main_tabs/main_tabs.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./page.module.css";

interface PageProps extends ZqHeaderProps {
  /** Of all of it, the header too. */
  color?: string;
  children: ReactNode;
}

/** A whole page: its background and, one below the other, its header and what it holds. A main tab has no way back. */
export function Page({ color, children, ...header }: PageProps) {
  const { route } = usePageContext();
  return (
    <div className={css.page} style={{ background: color }}>
      <ZqHeader
        backgroundColor={color}
        statusBarType="dark"
        leadingType={isHome(route.name) ? "none" : "back"}
        {...header}
      />
      {children}
    </div>
  );
}
