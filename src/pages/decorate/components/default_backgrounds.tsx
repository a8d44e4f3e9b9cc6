/*
 * Draws the colours of DefaultBackground.defaults as a row of swatches and puts on the one that is
 * tapped. The id that the wardrobe gives as worn marks a swatch as pressed and also makes it deaf
 * to taps. A tap on another swatch passes through one shared runner, then the dark mode check, and
 * reaches wearDefaultBackground last.
 */
import { observer } from "mobx-react-lite";
import type { CSSProperties } from "react";
import { useOneAtATime } from "#core/debounce/one_at_a_time.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { DefaultBackground } from "../services/default_backgrounds.ts";
import { elements } from "../services/reports.ts";
import { wearDefaultBackground } from "../services/skins.ts";
import { wardrobe } from "../services/wardrobe.ts";
import { checkDarkMode } from "../shared/dark_mode_notice.ts";
import css from "./default_backgrounds.module.css";
import { Titled } from "./sections.tsx";

/** The plain colours that the app came with. A tap puts one on. */
export const DefaultBackgrounds = observer(function DefaultBackgrounds() {
  const context = usePageContext();
  // One runner serves the whole row, so changes to two different colours meet in the same guard.
  const changing = useOneAtATime();
  const worn = wardrobe.wornId("background");
  const wear = (background: DefaultBackground) =>
    void changing.run(async () => {
      // The check is awaited before anything is worn: a falsy answer ends the run and leaves the
      // background as it was.
      if (await checkDarkMode(context, background.isDark, { isWorn: true })) await wearDefaultBackground(background);
    });
  return (
    <Titled title="默认背景">
      <div className={css.row}>
        {DefaultBackground.defaults.map((background) => {
          const { id, name, color, borderColor } = background;
          const isWorn = id === worn;
          return (
            <Reportable
              key={id}
              data={new ReportableData({ element: elements.background, elementId: id })}
              isVisibleReporter
            >
              <button
                type="button"
                className={css.swatch}
                style={{ "--fill": color, "--rim": borderColor } as CSSProperties}
                aria-pressed={isWorn}
                onClick={() => isWorn || wear(background)}
              >
                {name}
              </button>
            </Reportable>
          );
        })}
      </div>
    </Titled>
  );
});
