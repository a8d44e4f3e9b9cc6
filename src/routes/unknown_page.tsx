import { Page } from "#components/page/page.tsx";
import css from "./unknown_page.module.css";

/** Where the app opens an address that the module does not have. */
export const UnknownPage = () => (
  <Page title="页面不存在">
    <p className={css.notice}>这个地址没有对应的页面</p>
  </Page>
);
