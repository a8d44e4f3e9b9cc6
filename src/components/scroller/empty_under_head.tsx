import { Spinner } from "#components/spinner/spinner.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { EmptyStatus } from "./controller.ts";
import { EmptyWidget, ScrollerEmpty } from "./empty.tsx";
import css from "./empty_under_head.module.css";

/** Says that something loads, and leaves alone what stands above it. */
export const LoadingUnderHead = () => (
  <div className={css.loading} role="status" aria-label="加载中">
    <Spinner size={ppx(24)} />
  </div>
);

/** The `empty` of a list below what is being read already: while it loads, nothing lies over that. */
export const emptyUnderHead = (text: string) => (status: EmptyStatus) => {
  if (status === "failed") return <EmptyWidget />;
  if (status === "completed") return ScrollerEmpty.normal(text);
  return <LoadingUnderHead />;
};
