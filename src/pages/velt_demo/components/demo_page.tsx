/*
 * Renders just a button at first. The tap pushes the prepared page, under the same title as the
 * button, on the navigator of the surrounding page context.
 */
import type { ReactNode } from "react";
import { Page } from "#components/page/page.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DemoButton } from "./demo_button.tsx";
import css from "./demo_page.module.css";

/** What needs a whole page to be tried. */
export function DemoPage({ title, children }: { title: string; children: ReactNode }) {
  const { navigator } = usePageContext();
  const content = (
    <Page title={title}>
      <div className={css.content}>{children}</div>
    </Page>
  );
  return <DemoButton label={title} onTap={() => void navigator.push({ content })} />;
}
