/*
 * Makes placeholder components that show one notice as a full page, a bare part or a bottom sheet,
 * depending on the options and on the kind of route they are drawn in.
 */
import { Page } from "#components/page/page.tsx";
import { PopupPage } from "#components/page/popup_page.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { isPage } from "#toolkit/route.ts";
import css from "./later.module.css";

/** Stands in for a page that is still to come. */
export function later(name: string, { hasHeader = true, text = "这个页面还在建设中" } = {}) {
  const notice = <p className={css.notice}>{text}</p>;
  const openSheet = (context: PageContext) =>
    Modal.bottomSheet(() => <div className={css.sheet}>{notice}</div>, context, { label: name, withSafeArea: false });
  return function Later() {
    // A route that is no page gets the sheet, and hasHeader has no say there.
    if (!isPage(usePageContext().route)) return <PopupPage open={openSheet} />;
    return hasHeader ? <Page title={name}>{notice}</Page> : <div className={css.part}>{notice}</div>;
  };
}
