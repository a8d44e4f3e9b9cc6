/*
 * Draws one button of the tab bar and decides what a tap on it means. A tap chooses the tab, or,
 * if it is already chosen and has a list, asks that list over the event bus to scroll to its top.
 * The store's list reports over the same bus whether it is away from there, which changes label
 * and picture.
 */
import { observer } from "mobx-react-lite";
import { type ComponentProps, type ReactNode, useEffect, useState } from "react";
import { GotoTopEvent, GotoTopSettingEvent } from "#components/events/goto_top_event.ts";
import { PlayedImage } from "#components/image/image.tsx";
import { Application } from "#core/application.ts";
import { asset } from "#core/asset.ts";
import { ZqThemeData } from "#core/theme/data.ts";
import { ZqTheme } from "#core/theme/theme.ts";
import css from "./main_tab_bar.module.css";
import type { MainTab } from "./tabs.ts";

/** The module's own icons. */
const OWN = ZqThemeData.fallback();
const BACK_TO_TOP = "resources/imgs/icon_tabbar_back.png";

/** The store is the one list that says whether it is away from its top. */
function useIsAwayFromTop(gotoTopName: string | undefined) {
  const [isAway, setIsAway] = useState(false);
  useEffect(() => {
    // Other tabs never subscribe and stay at false. The community tab thus scrolls up on a tap
    // without ever showing the way back.
    if (gotoTopName !== "GotoStoreTop") return;
    return Application.eventBus.on(GotoTopSettingEvent, ({ enable }) => setIsAway(enable));
  }, [gotoTopName]);
  return isAway;
}

interface MainTabBarItemProps {
  tab: MainTab;
  isSelected: boolean;
  badge?: ReactNode;
  onTap: () => void;
}

/** One tab: its picture plays when it is chosen, and turns into the way back to the top of a list scrolled away. */
export const TabBarItem = observer(function TabBarItem({ tab, isSelected, badge, onTap }: MainTabBarItemProps) {
  const { name, gotoTopName } = tab;
  const theme = ZqTheme.data;
  const animatedIcon = tab.animatedIcon(theme);
  const showGotoTop = useIsAwayFromTop(gotoTopName);
  const canGotoTop = isSelected && gotoTopName;
  const isShownBack = canGotoTop && showGotoTop;
  // A theme without an animation gets the still picture of the chosen state instead. The animation
  // is keyed by whether it shows the way back, so each change mounts a new picture.
  const isPlaying = isSelected && animatedIcon;

  // A chosen tab without a list still calls onTap, and the store ignores an index that is already
  // shown.
  const tap = () => (canGotoTop ? Application.eventBus.fire(new GotoTopEvent(gotoTopName)) : onTap());
  return (
    <button type="button" className={css.item} role="tab" aria-selected={isSelected} onClick={tap}>
      <span className={css.label}>{isShownBack ? "回顶部" : name}</span>
      {!animatedIcon && (
        <Icon name={tab.iconOn(theme)!} own={tab.iconOn(OWN)!} data-hidden={!isSelected || undefined} />
      )}
      <Icon
        name={tab.icon(theme)!}
        own={tab.icon(OWN)!}
        data-hidden={isSelected || undefined}
        data-fading={(isPlaying && !showGotoTop) || undefined}
      />
      {isPlaying && (
        <PlayedImage key={String(isShownBack)} className={css.icon} src={isShownBack ? BACK_TO_TOP : animatedIcon} />
      )}
      {badge && (
        <span className={css.badge} data-shifted={!theme.isDefault || undefined}>
          {badge}
        </span>
      )}
    </button>
  );
});

interface IconProps extends ComponentProps<"img"> {
  name: string;
  /** Takes its place where it doesn't load. */
  own: string;
}

function Icon({ name, own, ...picture }: IconProps) {
  // Holds the name that failed rather than a flag, so a theme with another picture gets its own
  // try. If the replacement fails too, the same name is set again, which changes nothing and ends
  // there.
  const [broken, setBroken] = useState<string>();
  return (
    <img
      {...picture}
      className={css.icon}
      src={asset(name === broken ? own : name)}
      alt=""
      onError={() => setBroken(name)}
    />
  );
}
