import { Fragment, type ReactNode } from "react";
import { Grid } from "#components/grid/grid.tsx";
import type { Color } from "#core/theme/string_color.ts";
import { rpx } from "#packages/kt_ui/units.ts";
import type { Tag } from "./tag.ts";
import type { TagController } from "./tag_controller.tsx";
import { ColorfulTagItem, LeftToRightTagItem, SimpleTagItem, TopToBottomTagItem } from "./tag_item.tsx";

interface TagItemsProps {
  tags: readonly Tag[];
  /** Absent: the tags are only shown. */
  controller?: TagController;
}

interface TagGridProps extends TagItemsProps {
  columns: number;
  children: (tag: Tag) => ReactNode;
}

const TagGrid = ({ columns, tags, controller = (item) => item, children }: TagGridProps) => (
  <Grid columns={columns} columnGap={rpx(6)} rowGap={rpx(6)}>
    {tags.map((tag, index) => (
      <Fragment key={`${index} ${tag.id}`}>{controller(children(tag), tag, index)}</Fragment>
    ))}
  </Grid>
);

export const TagItemsCol3 = (props: TagItemsProps) => (
  <TagGrid columns={3} {...props}>
    {(tag) => <LeftToRightTagItem tag={tag} />}
  </TagGrid>
);

export const TagItemsCol4 = (props: TagItemsProps) => (
  <TagGrid columns={4} {...props}>
    {(tag) => <TopToBottomTagItem tag={tag} />}
  </TagGrid>
);

export const TagItemsCol5 = (props: TagItemsProps) => (
  <TagGrid columns={5} {...props}>
    {(tag) => <SimpleTagItem tag={tag} />}
  </TagGrid>
);

/** Tags on one gradient. */
export const TagItemsColorful = ({ colors, ...props }: TagItemsProps & { colors: readonly Color[] }) => (
  <TagGrid columns={5} {...props}>
    {(tag) => <ColorfulTagItem tag={tag} colors={colors} />}
  </TagGrid>
);
