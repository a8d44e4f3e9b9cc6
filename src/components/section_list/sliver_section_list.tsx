import type { ReactNode } from "react";
import { LazyList } from "#components/scroller/scroller.tsx";

interface SliverSectionListProps<Item> {
  items: readonly Item[];
  /** As long as `items`: 1 where a heading goes before the item. */
  section: readonly number[];
  headerBuilder: (index: number) => ReactNode;
  itemBuilder: (index: number) => ReactNode;
  /** About how high an item is in the drawing. */
  itemSize: number;
}

/** A long list in a `Scroller` whose items stand under headings, such as months. */
export function SliverSectionList<Item>({ items, section, itemSize, ...props }: SliverSectionListProps<Item>) {
  return (
    <LazyList items={items} itemSize={itemSize}>
      {(_, index) => (
        <div key={index}>
          {section[index] === 1 && props.headerBuilder(index)}
          {props.itemBuilder(index)}
        </div>
      )}
    </LazyList>
  );
}
