import type { MouseEvent } from "react";
import { useHastyTap } from "#components/gesture/hasty_tap.ts";
import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { TopicView } from "#pages/community/shared/topic_view.tsx";
import type { Tag } from "../services/recent_tags.ts";
import css from "./tag_chips.module.css";

interface TagChipsProps {
  title?: string;
  /** At the end of the title. */
  action?: string;
  onAction?: () => void;
  tags: readonly Tag[];
  onTap: (tag: Tag) => void;
  /** A tap takes the tag away. */
  isDeleting?: boolean;
}

/** Topics and tags to choose from, or those that were chosen; nothing while there are none. */
export function TagChips({ title, action, onAction, tags, onTap, isDeleting }: TagChipsProps) {
  // Where one has gone another stands now.
  const isHasty = useHastyTap(isDeleting ? tags.map(({ id }) => id).join() : undefined);
  if (!tags.length) return null;
  const tap = (tag: Tag) => (event: MouseEvent) => void (isHasty(event) || onTap(tag));
  return (
    <section>
      {title && (
        <div className={css.head}>
          <h2>{title}</h2>
          {action && (
            <button type="button" onClick={onAction}>
              {action}
            </button>
          )}
        </div>
      )}
      <div className={css.chips}>
        {tags.map((tag, i) => (
          <span key={`${tag.id} ${i}`} className={css.chip}>
            <TopicView socialTagName={tag.name} onTap={tap(tag)} />
            {isDeleting && (
              <button type="button" className={css.delete} aria-label={`删除${tag.name}`} onClick={tap(tag)}>
                <ZqImage src="resources/imgs/click-to-delete.png" width={ppx(16)} height={ppx(16)} />
              </button>
            )}
          </span>
        ))}
      </div>
    </section>
  );
}
