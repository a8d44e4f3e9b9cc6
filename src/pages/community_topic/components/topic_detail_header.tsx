import { ColorfulBuilder } from "#components/colorful_view/colorful_view.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { TagFollowButton } from "#pages/community/shared/tag_follow_button.tsx";
import type { TopicInfo } from "../services/api.ts";
import { TopicCounts, TopicName } from "../shared/topic_row.tsx";
import css from "./topic_detail_header.module.css";

interface TopicDetailHeaderProps {
  id: string;
  /** Absent until it has come. */
  info?: TopicInfo;
  /** Told a pale colour of the picture. */
  onColor: (color: string) => void;
  onFollow: (isFollowed: boolean) => void;
}

/** What a topic is, and how many follow it. */
export function TopicDetailHeader({ id, info, onColor, onFollow }: TopicDetailHeaderProps) {
  const [picture] = info?.socialTagImgs ?? [];
  const image = (
    <ZqImage
      src={picture || "resources/imgs/topic-default.png"}
      className={css.picture}
      width={ppx(64)}
      height={ppx(64)}
    />
  );
  return (
    <div className={css.header}>
      <div className={css.row}>
        {picture ? (
          <ColorfulBuilder url={picture} onColor={({ bgColor }) => onColor(String(bgColor))} builder={() => image} />
        ) : (
          image
        )}
        <div className={css.texts}>
          {info && <TopicName name={info.socialTagName} isLarge />}
          <TopicCounts
            counts={[
              [info?.discussCountStr, "讨论"],
              [info?.followedCountStr, "关注"],
              [info?.readCountStr, "阅读"],
            ]}
          />
        </div>
        {info && <TagFollowButton socialTagId={id} onChange={onFollow} />}
      </div>
      {info?.socialTagDesc && <p className={css.description}>{info.socialTagDesc}</p>}
    </div>
  );
}
