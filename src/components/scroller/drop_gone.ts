import { when } from "mobx";
import { useEffect, useEffectEvent } from "react";

interface Rows<Item> {
  items: readonly Item[];
  removeItems: (isGone: (item: Item) => boolean) => void;
  onDrop?: () => void;
}

/** Takes what a store knows to be gone out of a list. Only hidden, it would have the next page pass over as much else. */
export function useDropGone<Item>({ items, removeItems, onDrop }: Rows<Item>, isGone: (item: Item) => boolean) {
  const drop = useEffectEvent(() => {
    removeItems(isGone);
    onDrop?.();
  });
  useEffect(
    () =>
      when(
        () => items.some(isGone),
        () => drop(),
      ),
    [items, isGone],
  );
}
