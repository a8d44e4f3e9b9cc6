import { Grid } from "#components/grid/grid.tsx";
import { HalfLeftToRightBookItem } from "./half_left_to_right_book_item.tsx";
import { type BookItemsProps, layout, slots } from "./layout.tsx";
import css from "./rank_book_items.module.css";
import { SimpleRankBookItem } from "./simple_rank_book_item.tsx";

const PER_COLUMN = 5;

/** Numbered names: five of them, or more in columns of five side by side. */
export const BookItemsRankSimple = layout(({ items }: BookItemsProps) => {
  const column = (from: number) =>
    slots(
      items,
      (book, index) => <SimpleRankBookItem book={book} index={index} fields={{ colorfulRankBg: true }} />,
      from,
      from + PER_COLUMN,
    );
  if (items.length <= PER_COLUMN) return column(0);
  const columns = Array.from({ length: Math.ceil(items.length / PER_COLUMN) }, (_, i) => (
    <div key={i} className={css.column}>
      {column(i * PER_COLUMN)}
    </div>
  ));
  return [
    <Grid key="columns" columns={2} separator={<div className={css.divider} />}>
      {columns}
    </Grid>,
  ];
});

interface BookItemsRankTop1Col1Props extends BookItemsProps {
  rankName: string;
}

/** A rank under its name: the first book with its cover, the others as numbered names. */
export const BookItemsRankTop1Col1 = Object.assign(
  layout(({ items, rankName }: BookItemsRankTop1Col1Props) => {
    const [first, ...others] = slots(items, (book, index) =>
      index ? (
        <SimpleRankBookItem book={book} index={index} />
      ) : (
        <HalfLeftToRightBookItem book={book} index={index} fields={{ authorName: true, rankTag: true }} isNumbered />
      ),
    );
    if (!first) return [];
    return [
      <h3 key="name" className={css.rankName}>
        {rankName}
      </h3>,
      <div key="first" className={css.first}>
        {first}
      </div>,
      ...others,
    ];
  }),
  /** The line between two ranks that stand side by side. */
  { itemDivider: <div className={`${css.divider} ${css.itemDivider}`} /> },
);
