import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { FoundTag } from "../services/topic_api.ts";
import css from "./topic_select.module.css";

interface TopicSelectItemProps {
  /** What the reader has typed: its characters stand out in the name. */
  keyword: string;
  item: FoundTag;
  /** Stands at the end of a name that is still to be founded. */
  newLabel: string;
  /** No line parts it from what follows. */
  isLast?: boolean;
  onTap: () => void;
}

/** A tag or a topic that the reader may mean. */
export const TopicSelectItem = ({ keyword, item, newLabel, isLast, onTap }: TopicSelectItemProps) => (
  <button type="button" className={isLast ? `${css.item} ${css.last}` : css.item} onClick={onTap}>
    <SvgIcon name="resources/icons/topicTag.svg" width={ppx(18)} height={ppx(14)} color="var(--primary1)" />
    <span className={css.name}>
      {[...item.socialTagName].map((letter, i) =>
        keyword.includes(letter) ? <mark key={`${i}${letter}`}>{letter}</mark> : letter,
      )}
    </span>
    <span className={css.count}>
      {item.isNew === 1 ? newLabel : item.discussCountStr && `${item.discussCountStr}讨论`}
    </span>
  </button>
);
