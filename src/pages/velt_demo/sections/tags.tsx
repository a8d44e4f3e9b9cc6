/*
 * Loads the tags of one category once and shows them in layouts of three, four and five columns
 * and in a coloured one. Two lists feed the layouts: the decoded tags with all their data, and
 * reduced copies that carry little more than a name. All samples share the default controller.
 */
import { useEffect, useState } from "react";
import { Tag } from "#components/tag_item/tag.ts";
import { defaultTagController } from "#components/tag_item/tag_controller.tsx";
import { TagItemsCol3, TagItemsCol4, TagItemsCol5, TagItemsColorful } from "#components/tag_item/tag_items.tsx";
import { api } from "#pages/book_store/services/api.ts";
import { Sample } from "../components/sample.tsx";
import css from "./tags.module.css";

export default function Tags() {
  const [tags, setTags] = useState<Tag[]>([]);
  useEffect(() => void api.getTags("1").then(({ data }) => setTags(Tag.multipleDecode(data.tagList))), []);
  // Copies just id, name and url onto a new Tag, so the other fields keep the defaults of the
  // class. The three-column layout appears with both lists, which shows how it looks with and
  // without the extra data.
  const names = tags.map(({ id, name, url }) => Object.assign(new Tag(), { id, name, url }));
  return (
    <div className={css.tags}>
      <Sample title="TagItemsCol3" isWide>
        <TagItemsCol3 tags={tags.slice(0, 7)} controller={defaultTagController} />
      </Sample>
      <Sample title="TagItemsCol4" isWide>
        <TagItemsCol4 tags={tags.slice(0, 6)} controller={defaultTagController} />
      </Sample>
      <Sample title="TagItemsCol5" isWide>
        <TagItemsCol5 tags={names.slice(0, 10)} controller={defaultTagController} />
      </Sample>
      <Sample title="TagItemsColorful" isWide>
        <TagItemsColorful tags={names.slice(0, 5)} colors={["#ffe3eb", "#ffc2d4"]} controller={defaultTagController} />
      </Sample>
      <Sample title="names only" isWide>
        <TagItemsCol3 tags={names.slice(0, 3)} controller={defaultTagController} />
      </Sample>
    </div>
  );
}
