/*
 * Keeps the badge's count up to date with a poll and draws it: nothing for 0, a dot for a negative
 * count, the number up to 99 and a mark of its own from 100.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { Poll } from "#core/store/poll.ts";
import { communityBadgeServices } from "../services/community_badge_services.ts";
import css from "./community_badge.module.css";

const PERIOD = 120_000;

/** How much is new for the reader, on the main tab 社区. */
export const CommunityBadge = observer(function CommunityBadge() {
  // What `start` returns becomes the effect's cleanup.
  useEffect(() => new Poll(() => communityBadgeServices.load(), PERIOD).start(), []);
  const count = communityBadgeServices.badge;
  if (!count) return null;
  if (count < 0) return <span className={css.dot} />;
  return (
    <span className={css.count} data-wide={count > 9 || undefined}>
      {count > 99 ? <i className={css.many} /> : count}
    </span>
  );
});
