/*
 * Lays out one item's preview, with its pictures behind a foot that holds the way back and the
 * action button, inside a report that carries the item's id.
 */
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { Background } from "../services/decorations.ts";
import { elements } from "../services/reports.ts";
import { BackButton } from "./back_button.tsx";
import { PictureStrip } from "./picture_strip.tsx";
import { SkinButton, type SkinButtonProps } from "./skin_button.tsx";
import css from "./skin_preview.module.css";

/** How a theme or a background looks, and what the reader can do about it. */
export function SkinPreview({ kind, item, isShown }: SkinButtonProps) {
  // A background's single picture is wrapped in a list so that both kinds suit the strip. The test
  // needs a real `Background` instance; a plain object would be taken for a theme. The joined
  // addresses are also the strip's key, so other pictures mount a new strip.
  const pictures = item instanceof Background ? [item.displayOriginImgUrl] : item.displayOriginImgUrlList;
  return (
    <Reportable data={new ReportableData({ element: elements[kind], elementId: item.id })} isVisibleReporter>
      <div className={css.preview}>
        <PictureStrip key={pictures.join("_")} pictures={pictures} />
        <div className={css.foot}>
          <BackButton />
          <div className={css.button}>
            <SkinButton kind={kind} item={item} isShown={isShown} />
          </div>
        </div>
      </div>
    </Reportable>
  );
}
