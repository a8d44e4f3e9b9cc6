import { Tag } from "#components/tag_item/tag.ts";
import { defaultTagController } from "#components/tag_item/tag_controller.tsx";
import { TagItemsCol3, TagItemsCol5, TagItemsColorful } from "#components/tag_item/tag_items.tsx";
import { readItems } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { type Color, StringColor } from "#core/theme/string_color.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import css from "./tags_modules.module.css";

interface Tags {
  tags: readonly Tag[];
}

interface TagsOptions {
  /** Tags, or what the service sends of them. */
  items: readonly unknown[];
  /** The tag that is chosen on the pages to which the tags lead. */
  subTagId?: string;
}

const decode = ({ items, subTagId }: TagsOptions) => readItems(items, (item) => Tag.decode(item, { subTagId }));

/** Tags with their pictures, three in a row. */
export const TagsCol3Module = ({ module, tags }: Tags & { module?: string }) => (
  <Reportable data={new ReportableData({ module })}>
    <div className={css.tags}>
      <TagItemsCol3 tags={tags} controller={defaultTagController} />
    </div>
  </Reportable>
);

interface TagsCol3Options extends Pick<TagsOptions, "items"> {
  module?: string;
  /** The tag to whose page the tags lead. */
  supTagId?: string;
}

TagsCol3Module.build = ({ module, items, supTagId }: TagsCol3Options) => (
  <TagsCol3Module module={module} tags={readItems(items, (item) => Tag.decode(item, { supTagId }))} />
);

/** The names of tags, five in a row. */
export const TagsCol5Module = ({ tags }: Tags) => (
  <div className={css.tags}>
    <TagItemsCol5 tags={tags} controller={defaultTagController} />
  </div>
);

TagsCol5Module.build = (options: TagsOptions) => <TagsCol5Module tags={decode(options)} />;

/** The names of tags on a gradient, five in a row. */
export const TagsColorfulModule = ({ tags, colors }: Tags & { colors: readonly Color[] }) => (
  <div className={css.tags}>
    <TagItemsColorful tags={tags} colors={colors} controller={defaultTagController} />
  </div>
);

TagsColorfulModule.build = ({ colors, ...options }: TagsOptions & { colors: readonly string[] }) => (
  <TagsColorfulModule tags={decode(options)} colors={StringColor.fromMultiple(colors)} />
);
