import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import css from "./header_link.module.css";

interface HeaderLinkProps {
  text: string;
  url: string;
  /** As analytics call it. */
  element: string;
}

/** At the end of a header, the way to another page. */
export const HeaderLink = ({ text, url, element }: HeaderLinkProps) => (
  <ReportableLink url={url} data={new ReportableData({ element })} isVisibleReporter={false} className={css.link}>
    {text}
  </ReportableLink>
);
