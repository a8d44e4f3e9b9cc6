/*
 * Draws a tag as a card with its name, its number of discussions and a follow button, and lays out
 * such cards in a grid or a row. The name comes from the props, but the count is read from
 * tagStore inside an observer, so a card changes as soon as the store does.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { TapArea, TapName } from "#components/link/tap_area.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { useNavigate } from "#core/use_navigate.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { tagStore } from "../services/tag_store.ts";
import { TagFollowButton } from "./tag_follow_button.tsx";
import css from "./tag_view.module.css";

interface TagViewProps {
  socialTagId: string;
  socialTagName: string;
  /** Told after the tag's page has been opened, for reports. */
  onTap?: () => void;
}

/** The card of a tag, which leads to its page. */
export const TagView = observer(function TagView({ socialTagId, socialTagName, onTap }: TagViewProps) {
  const navigate = useNavigate();
  // Navigation comes first and the callback second, so a report made in onTap is sent after the
  // page change has been asked for.
  const open = () => {
    navigate(`/community/tag/${socialTagId}`);
    onTap?.();
  };
  // The count falls back to "0" while the store has no entry for the tag or an empty count. The
  // follow report hangs on a child node of its own, with elementType "1" for following and "0" for
  // unfollowing, and is sent only after followTag has succeeded, since TagFollowButton awaits it
  // before calling onChange.
  return (
    <TapArea className={css.card} onTap={open}>
      <span className={css.title}>
        <SvgIcon name="resources/icons/topicTag.svg" width={ppx(16)} height={ppx(14)} color="var(--primary1)" />
        <TapName className={css.name}>{socialTagName}</TapName>
      </span>
      <span className={css.count}>{tagStore.getItem(socialTagId)?.discussCount || "0"}讨论</span>
      <Reportable>
        {(node) => (
          <TagFollowButton
            socialTagId={socialTagId}
            onChange={(isFollowed) =>
              node
                .child(
                  new ReportableData({
                    element: "follow",
                    elementType: isFollowed ? "1" : "0",
                    elementId: socialTagId,
                  }),
                )
                .reportTap()
            }
          />
        )}
      </Reportable>
    </TapArea>
  );
});

/** Cards of tags, three in a row. */
export const TagGrid = ({ children }: { children: ReactNode }) => <div className={css.grid}>{children}</div>;

/** Cards of tags in one row, which scrolls. */
export const TagRow = ({ children }: { children: ReactNode }) => <div className={css.row}>{children}</div>;
