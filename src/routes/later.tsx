import { Page } from "#components/page/page.tsx";
import css from "./later.module.css";

/** Stands in for a page that is still to come. */
export function later(name: string, { hasHeader = true, text = "这个页面还在建设中" } = {}) {
  const notice = <p className={css.notice}>{text}</p>;
  return () => (hasHeader ? <Page title={name}>{notice}</Page> : <div className={css.part}>{notice}</div>);
}
