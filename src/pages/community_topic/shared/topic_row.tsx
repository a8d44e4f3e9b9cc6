import type { ReactNode } from "react";
import { ZqImage } from "#components/image/image.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./topic_row.module.css";

/** The name of a tag or a topic behind its sign. */
export const TopicName = ({ name, isLarge }: { name: string; isLarge?: boolean }) => (
  <span className={isLarge ? css.large : css.name}>
    <span className={css.sign}>
      <SvgIcon name="resources/icons/topicTag.svg" width={ppx(18)} height={ppx(14)} color="var(--primary1)" />
    </span>
    {name}
  </span>
);

/** How much goes on there: each count before its word, if there is one. */
export function TopicCounts({ counts }: { counts: readonly (readonly [count: string | undefined, word: string])[] }) {
  const known = counts.filter(([count]) => count);
  return (
    known.length > 0 && (
      <span className={css.counts}>
        {known.map(([count, word]) => (
          <span key={word}>
            {count}
            {word}
          </span>
        ))}
      </span>
    )
  );
}

interface TopicRowProps {
  topic: { socialTagName: string; socialTagImg?: string; discussCountStr: string; readCountStr: string };
  /** At the end, before the arrow. */
  trailing?: ReactNode;
  onTap: () => void;
}

/** A tag or a topic in a list. */
export const TopicRow = ({ topic, trailing, onTap }: TopicRowProps) => (
  <button type="button" className={css.row} onClick={onTap}>
    <ZqImage
      src={topic.socialTagImg || "resources/imgs/topic-default.png"}
      className={css.picture}
      width={ppx(40)}
      height={ppx(40)}
    />
    <span className={css.texts}>
      <TopicName name={topic.socialTagName} />
      <TopicCounts
        counts={[
          [topic.discussCountStr, "讨论"],
          [topic.readCountStr, "阅读"],
        ]}
      />
    </span>
    {trailing}
    <SvgIcon name="resources/icons/arrow-right-in.svg" width={ppx(4)} height={ppx(8)} color="var(--color4)" />
  </button>
);
