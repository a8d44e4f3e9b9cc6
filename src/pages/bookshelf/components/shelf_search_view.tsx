import { observer } from "mobx-react-lite";
import { openToWrite } from "#core/keyboard/open_to_write.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useOfReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { api } from "#pages/search/services/api.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { ShelfView } from "../shelf_view.ts";
import css from "./shelf_header.module.css";

const data = new ReportableData({ element: "search" });

/** The middle of the header: the way to the search, with a word that many look for. */
export const ShelfSearchView = observer(function ShelfSearchView({ view }: { view: ShelfView }) {
  const context = usePageContext();
  const onFailure = (error: unknown) => ZqLogger.debug(`the shelf's search bar has no word: ${error}`);
  const hotWord = useOfReader(async (signal) => (await api.getSearchRecommend(signal)).data.recommend, { onFailure });
  if (view.isManageMode) return <h1 className={css.title}>书架</h1>;
  const open = () => void openToWrite(context, "/search");
  return (
    <Reportable data={data}>
      {(node) => (
        <button type="button" className={css.search} aria-label={`搜索 ${hotWord ?? ""}`} onClick={node.onTap(open)}>
          <SvgIcon name="resources/icons/search.svg" width={ppx(16)} color="var(--color3)" />
          <span>{hotWord}</span>
        </button>
      )}
    </Reportable>
  );
});
