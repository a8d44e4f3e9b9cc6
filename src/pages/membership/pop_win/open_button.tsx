import { ReportableButton } from "#components/button/reportable.tsx";
import { ZqImage } from "#components/image/image.tsx";
import type { ReportableData } from "#core/reportable/reportable_data.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./pop_win_sheet.module.css";

/** "small line|title" in its parts. */
function readTitle(text: string) {
  const [first = "", second] = text.split("|");
  return second === undefined ? { title: first } : { title: second, subtitle: first };
}

interface OpenButtonProps {
  data: ReportableData;
  /** As the service writes it: it may hold a small line, too. */
  text?: string;
  disabled?: boolean;
  onTap: () => void;
}

/** The crowned button that leads to the membership. */
export function OpenButton({ text, ...button }: OpenButtonProps) {
  const { title, subtitle } = readTitle(text || "立即开通");
  return (
    <ReportableButton {...button} mode="linear" skin="primary" size={subtitle ? "max" : "lg"} width="100%">
      <span className={css.title}>
        <span>
          <ZqImage src="resources/imgs/upgraded_membership_year_crown.png" width={ppx(18)} height={ppx(18)} />
          {title}
        </span>
        {subtitle && <small>{subtitle}</small>}
      </span>
    </ReportableButton>
  );
}
