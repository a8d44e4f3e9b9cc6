import { ZqImage } from "#components/image/image.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./benefit_cell.module.css";

interface BenefitCellProps {
  title: string;
  desc: string;
  /** Its picture, without what all of them begin with. */
  image: string;
  imageHeight?: number;
  /** Its name in reports. */
  reportElement?: string;
  /** The reader has not seen it yet. */
  showNewTip?: boolean;
  /** Reports also tell that it was seen. */
  tellsSight?: boolean;
  onTap?: () => void;
}

/** One thing that the membership brings. */
export function BenefitCell({
  title,
  desc,
  image,
  imageHeight = 56,
  reportElement,
  showNewTip,
  tellsSight,
  onTap,
}: BenefitCellProps) {
  const content = (
    <>
      <ZqImage
        src={`resources/imgs/upgraded_membership_${image}.png`}
        width={ppx(56)}
        height={ppx(imageHeight)}
        fit="contain"
      />
      <span className={css.title}>{title}</span>
      <span className={css.desc}>{desc}</span>
      {showNewTip && <ZqImage className={css.isNew} src="resources/imgs/upgraded_membership_benefit_tip.png" />}
    </>
  );
  if (!onTap) return <span className={css.cell}>{content}</span>;
  return (
    <Reportable data={new ReportableData({ element: reportElement })} isVisibleReporter={tellsSight}>
      {(node) => (
        <button type="button" className={css.cell} onClick={node.onTap(onTap)}>
          {content}
        </button>
      )}
    </Reportable>
  );
}
