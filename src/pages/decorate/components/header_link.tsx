import { Application } from "#core/application.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./header_link.module.css";

interface HeaderLinkProps {
  text: string;
  url: string;
  /** As analytics call it. */
  element: string;
}

/** At the end of a header, the way to another page. */
export function HeaderLink({ text, url, element }: HeaderLinkProps) {
  const context = usePageContext();
  const open = () => void Application.router.navigateTo(context, url);
  return (
    <Reportable data={new ReportableData({ element })}>
      {(node) => (
        <button type="button" className={css.link} onClick={node.onTap(open)}>
          {text}
        </button>
      )}
    </Reportable>
  );
}
