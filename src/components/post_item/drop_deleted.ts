import { when } from "mobx";
import { useEffect, useEffectEvent } from "react";
import { type Post, postStore } from "./post.ts";

interface PostsOfPage {
  items: readonly Post[];
  removeItems: (isGone: (post: Post) => boolean) => void;
  onDrop?: () => void;
}

const isDeleted = ({ postId }: Post) => !!postStore.getItem(postId)?.isDeleted;

/** Takes deleted posts out of their list. Only hidden, they would have its next page pass over as many others. */
export function useDropDeleted({ items, removeItems, onDrop }: PostsOfPage) {
  const drop = useEffectEvent(() => {
    removeItems(isDeleted);
    onDrop?.();
  });
  useEffect(
    () =>
      when(
        () => items.some(isDeleted),
        () => drop(),
      ),
    [items],
  );
}
