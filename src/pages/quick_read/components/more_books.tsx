import { observer } from "mobx-react-lite";
import { useState } from "react";
import { usePictureUrl } from "#components/book_cover/cover_address.ts";
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Spinner } from "#components/spinner/spinner.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { useQuickRead } from "../services/quick_read_model.ts";
import css from "./more_books.module.css";

/** The page after the last book: offers others. */
export const MoreBooks = observer(function MoreBooks() {
  const model = useQuickRead();
  const [isLoading, setLoading] = useState(false);
  const reload = async () => {
    setLoading(true);
    await model.load();
    setLoading(false);
  };
  return (
    <div className={css.sheet}>
      <h2 className={css.question}>想要更多？</h2>
      <p className={css.hint}>点下面「换一换」给你更多推荐</p>
      <ZqImage className={css.picture} fit="contain" src={usePictureUrl("/mobile/quick_read/bg_more.png")} />
      <Reportable
        data={new ReportableData({ page: "guidereader", pageId: model.listName, element: "change" })}
        isVisibleReporter
      >
        {(node) => (
          <Button
            size="lg"
            mode="linear"
            skin="primary"
            text="换一换"
            onTap={isLoading ? undefined : node.onTap(() => void reload())}
          >
            {isLoading ? <Spinner size={ppx(20)} /> : undefined}
          </Button>
        )}
      </Reportable>
    </div>
  );
});
