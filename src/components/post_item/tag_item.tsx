/*
 * Draws a topic as a button with an icon and its name, and passes the whole topic to `onTap`.
 */
import type { MouseEvent } from "react";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { SocialTag } from "./post.ts";
import css from "./tag_item.module.css";

export interface TagItemProps {
  tag: SocialTag;
  onTap?: (tag: SocialTag) => void;
}

/** A topic of a post. */
export function TagItem({ tag, onTap }: TagItemProps) {
  const tap = (event: MouseEvent) => {
    event.stopPropagation(); // the card below it leads elsewhere
    // Without a handler the tap still ends here, so it does not open the card instead.
    onTap?.(tag);
  };
  return (
    <button type="button" className={css.tag} onClick={tap}>
      <SvgIcon name="resources/icons/topicTag.svg" width={ppx(16)} height={ppx(14)} color="var(--primary1)" />
      <span className={css.name}>{tag.socialTagName}</span>
    </button>
  );
}
