/*
 * Heads the quick-read page with the list's name, a way to the search and a way out. The name is
 * read from the shared model, so the title changes when a hot list is opened.
 */
import { observer } from "mobx-react-lite";
import { ZqImage } from "#components/image/image.tsx";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { openToWrite } from "#core/keyboard/open_to_write.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { useQuickRead } from "../services/quick_read_model.ts";
import css from "./title_bar.module.css";

export const TitleBar = observer(function TitleBar({ isHidden = false }: { isHidden?: boolean }) {
  const context = usePageContext();
  const { listName, hasFailed } = useQuickRead();
  const search = () => {
    void openToWrite(context, "/search");
    // By the time of a failure the model has put the default name back, which stands for no list
    // that came, so the report goes without it.
    BIReport.report("guidereader", "A", { uiName: "search", pdid: hasFailed ? undefined : listName });
  };
  // `inert` keeps taps and focus away from the bar, but doesn't make it invisible.
  return (
    <header className={css.bar} inert={isHidden}>
      <ZqImage className={css.badge} src="resources/imgs/recommend_icon_recommend_badge.png" />
      <h1 className={css.title}>{listName}</h1>
      <button type="button" className={css.search} aria-label="搜索" onClick={search}>
        <SvgIcon name="resources/icons/search.svg" width={ppx(16)} />
      </button>
      <button type="button" className={css.home} onClick={() => context.close()}>
        去主页
      </button>
    </header>
  );
});
