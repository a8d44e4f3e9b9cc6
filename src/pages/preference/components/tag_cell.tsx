/*
 * Draws one tag as a button with its picture and name, and a check mark once it is chosen. It
 * keeps no state: the tap is reported with the tag's id and passed on through onTap, and the
 * picker answers with a new isChosen.
 */
import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { PreferenceTag } from "../services/models.ts";
import css from "./tag_cell.module.css";

interface TagCellProps {
  tag: PreferenceTag;
  /**
   * Sets both the check mark and aria-pressed, so that what is seen and what a screen reader says
   * agree.
   */
  isChosen: boolean;
  onTap: () => void;
}

/** A kind of book, by its picture. */
export const TagCell = ({ tag: { tagId, tagName, imgUrl }, isChosen, onTap }: TagCellProps) => (
  <Reportable data={new ReportableData({ element: "tagprefer", elementId: tagId })}>
    {(node) => (
      <button type="button" className={css.tag} aria-pressed={isChosen} onClick={node.onTap(onTap)}>
        <ZqImage className={css.picture} src={imgUrl} />
        <span className={css.name}>{tagName}</span>
        {isChosen && (
          <span className={css.check}>
            <SvgIcon name="resources/icons/check_yes.svg" width={ppx(16)} color="var(--primary1)" />
          </span>
        )}
      </button>
    )}
  </Reportable>
);
