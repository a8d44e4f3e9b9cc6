import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { hibridge } from "#core/channels/channels.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { communityBadgeServices } from "../services/community_badge_services.ts";
import css from "./community_badge.module.css";

const PERIOD = 120_000;

/** Asks what is new: at once, for every reader who logs in, and again a while after each answer; never in the background. */
function followNews() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isOver = false;
  const load = async () => {
    clearTimeout(timer);
    await communityBadgeServices.load().catch((error) => ZqLogger.debug(`the community's news stay: ${error}`));
    clearTimeout(timer); // another load may have ended meanwhile
    if (!isOver && lifecycle.get() === "resumed") timer = setTimeout(load, PERIOD);
  };
  const ends = [
    hibridge.addListener("login", () => void load()),
    hibridge.addListener("logout", () => void load()),
    reaction(
      () => lifecycle.get() === "resumed",
      (isBack) => (isBack ? void load() : clearTimeout(timer)),
    ),
  ];
  void load();
  return () => {
    isOver = true;
    clearTimeout(timer);
    for (const end of ends) end();
  };
}

/** How much is new for the reader, on the main tab 社区. */
export const CommunityBadge = observer(function CommunityBadge() {
  useEffect(followNews, []);
  const count = communityBadgeServices.badge;
  if (!count) return null;
  if (count < 0) return <span className={css.dot} />;
  return (
    <span className={css.count} data-wide={count > 9 || undefined}>
      {count > 99 ? <i className={css.many} /> : count}
    </span>
  );
});
