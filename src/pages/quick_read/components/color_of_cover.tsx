import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { useCoverUrl, usePictureUrl } from "#components/book_cover/cover_address.ts";
import { ColorfulUtils } from "#components/colorful_view/colorful_utils.ts";
import { useLatest } from "#core/store/latest.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { bookOf, useQuickRead } from "../services/quick_read_model.ts";
import { picturePath } from "./cover.tsx";

/** Lends the page a colour of the cover that is shown. */
export const ColorOfCover = observer(function ColorOfCover() {
  const model = useQuickRead();
  const latest = useLatest();
  const item = model.items[model.pager.index];
  const book = bookOf(item);
  const cover = useCoverUrl(book?.bookId);
  const picture = usePictureUrl(picturePath(item === "hot" ? "hot" : "more"));
  const url = book ? cover : picture;
  useEffect(() => {
    latest
      .load(
        () => ColorfulUtils.getBackgroundColorFromUrl(url),
        (color) => model.setColor(color),
      )
      .catch((error) => ZqLogger.debug(`A cover gave no colour: ${error}`)); // the page keeps the last colour
  }, [url, model, latest]);
  return null;
});
