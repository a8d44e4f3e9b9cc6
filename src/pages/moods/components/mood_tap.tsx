import type { ReactNode } from "react";
import { BIReport } from "#core/bi_report/bi_report.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import type { BookEmotions } from "../services/api.ts";

interface MoodTapProps {
  url: string;
  /** What a tap says of itself to reports, and of the page that it is on. */
  report: { uiName: string; dt?: string; did?: string; pdid?: string };
  page?: string;
  /** What is known of the book already, for the page that opens. */
  emotions?: BookEmotions;
  className?: string;
  children: ReactNode;
}

/** Leads from a mood to its book, or to more moods. */
export function MoodTap({ url, report, page = "commentmood", emotions, className, children }: MoodTapProps) {
  const navigate = useNavigate();
  const tap = () => {
    navigate(url, { arguments: emotions });
    BIReport.report(page, "A", report);
  };
  return (
    <button type="button" className={className} onClick={tap}>
      {children}
    </button>
  );
}

export const Arrow = ({ width, height }: { width: number; height: number }) => (
  <SvgIcon name="resources/icons/menu_right_arrow.svg" width={ppx(width)} height={ppx(height)} />
);
