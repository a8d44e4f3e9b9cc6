import { useLayoutEffect } from "react";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import css from "./page.module.css";

interface PopupPageProps {
  /** Opens a dialog or a sheet. The page goes when that has closed. */
  open: (context: PageContext) => Promise<unknown>;
}

/** A "/modal/…" page: nothing but a pop-up over what lies below, be it a page or the app's own reader. */
export function PopupPage({ open }: PopupPageProps) {
  const context = usePageContext();
  // Before the empty page is painted, as what it opens is what the reader waits for.
  useLayoutEffect(() => void open(context).finally(() => context.close()), []);
  return <button type="button" className={css.popup} aria-label="关闭" onClick={() => context.close()} />;
}
