import { Fragment, type ReactNode } from "react";
import type { Color } from "#core/theme/string_color.ts";
import type { Tag } from "./tag.ts";
import type { TagController } from "./tag_controller.tsx";
import css from "./tag_item.module.css";
import { ColorfulTagItem, LeftToRightTagItem, SimpleTagItem, TopToBottomTagItem } from "./tag_item.tsx";

interface TagItemsProps {
  tags: readonly Tag[];
  /** Absent: the tags are only shown. */
  controller?: TagController;
}

interface TagGridProps extends TagItemsProps {
  className?: string;
  children: (tag: Tag) => ReactNode;
}

const TagGrid = ({ className, tags, controller = (item) => item, children }: TagGridProps) => (
  <div className={className}>
    {tags.map((tag, index) => (
      <Fragment key={`${index} ${tag.id}`}>{controller(children(tag), tag, index)}</Fragment>
    ))}
  </div>
);

export const TagItemsCol3 = (props: TagItemsProps) => (
  <TagGrid className={css.col3} {...props}>
    {(tag) => <LeftToRightTagItem tag={tag} />}
  </TagGrid>
);

export const TagItemsCol4 = (props: TagItemsProps) => (
  <TagGrid className={css.col4} {...props}>
    {(tag) => <TopToBottomTagItem tag={tag} />}
  </TagGrid>
);

export const TagItemsCol5 = (props: TagItemsProps) => (
  <TagGrid className={css.col5} {...props}>
    {(tag) => <SimpleTagItem tag={tag} />}
  </TagGrid>
);

/** Tags on one gradient. */
export const TagItemsColorful = ({ colors, ...props }: TagItemsProps & { colors: readonly Color[] }) => (
  <TagGrid className={css.col5} {...props}>
    {(tag) => <ColorfulTagItem tag={tag} colors={colors} />}
  </TagGrid>
);
