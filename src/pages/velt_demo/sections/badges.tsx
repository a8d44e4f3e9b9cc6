/*
 * Shows number badges, red dots that can be switched on and off, and level badges. The buttons run
 * COMMANDS, which change badgeStore, and Dots reads the store and redraws; the two meet only
 * through the place names.
 */
import { observer } from "mobx-react-lite";
import { Badge } from "#components/badge/badge.tsx";
import { badgeStore } from "#components/badge/store/badge.ts";
import { ExpBadge } from "#components/level/exp_badge.tsx";
import { VipBadge } from "#components/level/vip_badge.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";
import css from "./badges.module.css";

/**
 * Both the commands and the dots use these constants, so a dot and its buttons can't drift apart.
 */
const CHECK_IN = "MY_CHECKIN_IS_RED";
const BADGE = "MY_BADGE_IS_RED";

/** What is shown or cleared here shows wherever the module asks for the same places. */
const COMMANDS = {
  显示小红点1: () => badgeStore.setBadges({ [CHECK_IN]: true }),
  消除小红点1: () => badgeStore.clearBadge(CHECK_IN),
  显示所有指定小红点: () => badgeStore.setBadges({ [CHECK_IN]: true, [BADGE]: true }),
  清除所有指定小红点: () => badgeStore.clearBadges([CHECK_IN, BADGE]),
  // Takes no place names, unlike the commands above, so it isn't limited to the two places used
  // here.
  无脑清除所有小红点: () => badgeStore.clearAllBadges(),
};

/**
 * Has to be an observer of its own: the store is read during this render, and Badges around it
 * isn't an observer, so it wouldn't redraw when a dot changes.
 */
const Dots = observer(() => (
  <div className={css.dots}>
    {Object.entries({ position1: CHECK_IN, position2: BADGE }).map(([text, place]) => (
      <Badge key={place} show={badgeStore.showBadge(place)} alignment="centerRight" size={ppx(6)} offset={[ppx(-4)]}>
        {text}
      </Badge>
    ))}
  </div>
));

export default function Badges() {
  return (
    <>
      <Sample title="固定数字badge:">
        <div className={css.box}>
          <Badge type="Num" text="2" offset={[ppx(18), ppx(-11)]}>
            <SvgIcon name="resources/icons/post_chat.svg" width={ppx(20)} height={ppx(18)} color="var(--color2)" />
          </Badge>
        </div>
      </Sample>
      <Sample title="可消除badge:">
        <Dots />
        {Object.entries(COMMANDS).map(([text, run]) => (
          <button key={text} type="button" className={css.command} onClick={run}>
            {text}
          </button>
        ))}
      </Sample>
      <Sample title="ExpLevel, VipLevel">
        {[1, 9, 10, 20, 30, 31].map((level) => (
          <ExpBadge key={level} level={level} />
        ))}
        <VipBadge level={1} />
        <VipBadge level={8} />
      </Sample>
    </>
  );
}
