/*
 * Shows a titled block of tags with a corner mark on the first of them. The marks are put on by a
 * controller that wraps the default one, so marked and plain tags are otherwise handled alike.
 */
import { CornerTag } from "#components/tag/corner_tag.tsx";
import { defaultTagController, type TagController } from "#components/tag_item/tag_controller.tsx";
import { TagItemsCol3 } from "#components/tag_item/tag_items.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import type { RecommendedTags } from "../services/groups.ts";
import css from "./recommended.module.css";

/** Tags that are much sought, the first of them marked. */
export function Recommended({ title, tags, marks }: RecommendedTags) {
  // Without a title or tags the whole block goes, the reporting around it too.
  if (!title || !tags.length) return null;
  const controller: TagController = (item, tag, index) => {
    // Marks are matched by place: with one mark, the tag at index 1 finds none and stays as it is.
    const marked = marks[index] ? (
      <span className={css.marked}>
        {item}
        <CornerTag text={marks[index]} alignment="topRight" radius={2} />
      </span>
    ) : (
      item
    );
    return defaultTagController(marked, tag, index);
  };
  return (
    <Reportable data={new ReportableData({ module: title })}>
      <h2 className={css.title}>{title}</h2>
      <div className={css.tags}>
        <TagItemsCol3 tags={tags} controller={controller} />
      </div>
    </Reportable>
  );
}
