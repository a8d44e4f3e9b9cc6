import { ZqHeader } from "#components/header/header.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./later.module.css";

/** Stands in for a page that is still to come. */
export function later(name: string, { hasHeader = true, text = "这个页面还在建设中" } = {}) {
  return function Later() {
    const url = usePageContext().route.name;
    return (
      <div className={css.page}>
        {hasHeader && <ZqHeader title={name} leadingType={url === "/_main" ? "none" : "back"} />}
        <p className={css.name}>{text}</p>
      </div>
    );
  };
}
