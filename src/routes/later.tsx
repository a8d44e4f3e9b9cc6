import { ZqHeader } from "#components/header/header.tsx";
import { useRoute } from "#toolkit/route.ts";
import css from "./later.module.css";

/** Stands in for a page that is still to come. */
export function later(name: string, { hasHeader = true, text = "这个页面还在建设中" } = {}) {
  return function Later() {
    const url = useRoute()?.name;
    return (
      <div className={css.page}>
        {hasHeader && <ZqHeader title={name} leadingType={url === "/_main" ? "none" : "back"} />}
        <p className={css.name}>{text}</p>
      </div>
    );
  };
}
