import { Page } from "#components/page/page.tsx";
import { PopupPage } from "#components/page/popup_page.tsx";
import { Modal } from "#core/modal/modal.tsx";
import { type PageContext, usePageContext } from "#toolkit/page_context.ts";
import { isPage } from "#toolkit/route.ts";
import css from "./unknown_page.module.css";

const notice = <p className={css.notice}>这个地址没有对应的页面</p>;
const openSheet = (context: PageContext) =>
  Modal.bottomSheet(() => <div className={css.sheet}>{notice}</div>, context, { label: "页面不存在" });

/** Where the app opens an address that the module does not have. */
export const UnknownPage = () =>
  isPage(usePageContext().route) ? <Page title="页面不存在">{notice}</Page> : <PopupPage open={openSheet} />;
