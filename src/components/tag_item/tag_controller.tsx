import type { ReactNode } from "react";
import { ReportableLink } from "#components/link/reportable_link.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { Tag } from "./tag.ts";
import css from "./tag_item.module.css";

/** Makes of a tag's bare item what a grid shows in its place, such as one that can be tapped. */
export type TagController = (item: ReactNode, tag: Tag, index: number) => ReactNode;

/** Opens the tag's books, if it leads anywhere, and reports that the tag was seen and tapped. */
export const defaultTagController: TagController = (item, { id, url }, index) => (
  <ReportableLink
    url={url}
    data={new ReportableData({ element: "tag", elementType: "tagid", elementId: id, elementIndex: index })}
    className={css.link}
  >
    {item}
  </ReportableLink>
);
