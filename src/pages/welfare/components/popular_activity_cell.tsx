/*
 * Shows one activity as a card that is a button as a whole, and opens its link at a tap. On a page
 * loaded for a guest, the tap leads to the log-in instead, and the link is not followed
 * afterwards.
 */
import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { Activity } from "../services/models.ts";
import css from "./cards.module.css";
import { useReaderTap } from "./refresh.ts";

interface PopularActivityCellProps {
  item: Activity;
  isUserLogin: boolean;
}

export function PopularActivityCell({ item, isUserLogin }: PopularActivityCellProps) {
  const navigate = useNavigate();
  const tap = useReaderTap(isUserLogin);
  const { title, desc, imgUrl, linkUrl = "" } = item;
  // An activity without a link stays visible but goes nowhere. That is checked only here, within
  // the tap, so a guest is asked to log in all the same.
  const open = () => linkUrl && navigate(linkUrl);
  const data = new ReportableData({ element: "hotactivity", extend1: { url: linkUrl } });
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => (
        <button type="button" className={css.activity} onClick={node.onTap(() => void tap(open))}>
          <ZqImage className={css.picture} src={imgUrl} />
          <span className={css.title}>{title}</span>
          <span className={css.desc}>
            <span>{desc}</span>
            <SvgIcon name="resources/icons/arrow-right-in.svg" width={ppx(4)} height={ppx(8)} color="var(--color4)" />
          </span>
        </button>
      )}
    </Reportable>
  );
}
