import type { ReactNode } from "react";
import { Page } from "#components/page/page.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./demo_page.module.css";
import { Try } from "./try.tsx";

/** What needs a whole page to be tried. */
export function DemoPage({ title, children }: { title: string; children: ReactNode }) {
  const { navigator } = usePageContext();
  const content = (
    <Page title={title}>
      <div className={css.content}>{children}</div>
    </Page>
  );
  return <Try text={title} onTap={() => void navigator.push({ content })} />;
}
