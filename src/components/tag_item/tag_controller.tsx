import type { ReactNode } from "react";
import { Application } from "#core/application.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Tag } from "./tag.ts";
import css from "./tag_item.module.css";

/** Makes of a tag's bare item what a grid shows in its place, such as one that can be tapped. */
export type TagController = (item: ReactNode, tag: Tag, index: number) => ReactNode;

interface TagLinkProps {
  tag: Tag;
  index: number;
  children: ReactNode;
}

function TagLink({ tag, index, children }: TagLinkProps) {
  const context = usePageContext();
  const { id, url } = tag;
  const data = new ReportableData({ element: "tag", elementType: "tagid", elementId: id, elementIndex: index });
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => (
        <button
          type="button"
          className={css.link}
          onClick={node.onTap(() => void Application.router.navigateTo(context, url!))}
        >
          {children}
        </button>
      )}
    </Reportable>
  );
}

/** Opens the tag's books, and reports that the tag was seen and tapped. A tag without a link stays as it is. */
export const defaultTagController: TagController = (item, tag, index) =>
  tag.url ? (
    <TagLink tag={tag} index={index}>
      {item}
    </TagLink>
  ) : (
    item
  );
