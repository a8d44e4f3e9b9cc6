import { reaction } from "mobx";
import { hibridge } from "#core/channels/channels.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { communityBadgeServices } from "./community_badge_services.ts";

const PERIOD = 120_000;

/** Asks what is new: at once, for every reader who logs in, and again a while after each answer; never in the background. */
export function followNews() {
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
