import type { ReactNode } from "react";
import { ZqHeader } from "#components/header/header.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./demo_page.module.css";
import { Try } from "./try.tsx";

/** What needs a whole page to be tried. */
export function DemoPage({ title, children }: { title: string; children: ReactNode }) {
  const { navigator } = usePageContext();
  const content = (
    <div className={css.page}>
      <ZqHeader title={title} />
      <div className={css.content}>{children}</div>
    </div>
  );
  return <Try text={title} onTap={() => void navigator.push({ content })} />;
}
