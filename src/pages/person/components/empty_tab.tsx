import { EmptyWidget, ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { Spinner } from "#components/spinner/spinner.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./empty_tab.module.css";

type Status = "idle" | "loading" | "completed" | "failed";

/** What an empty tab shows. While it loads, nothing lies over the head of the page, which is being read already. */
export const emptyTab = (text: string) => (status: Status) => {
  if (status === "failed") return <EmptyWidget />;
  if (status === "completed") return ScrollerEmpty.normal(text);
  return (
    <div className={css.loading} role="status" aria-label="加载中">
      <Spinner size={ppx(24)} />
    </div>
  );
};
