import { useEffect, useState } from "react";
import { Switcher } from "#components/switcher/switcher.tsx";
import { orTell } from "#core/http/on_error.ts";
import { Wish } from "#core/store/wish.ts";
import { appLook } from "#pages/decorate/services/app_look.ts";
import { SettingItem } from "./setting_item.tsx";

const TITLE = "日/夜间跟随系统";

/** Lets day and night follow the phone. A phone without such a setting has no such row, but its place. */
export function DarkModeItem() {
  const [isOn, setOn] = useState<boolean>();
  const [wish, setWish] = useState<Wish>();
  useEffect(() => {
    void appLook.followsPhone().then((follows) => {
      setOn(follows);
      if (follows !== undefined) setWish(new Wish(follows, setOn));
    });
  }, []);
  if (isOn === undefined || !wish) return <li />;
  const want = (isWanted: boolean) => void wish.want(isWanted, (isSent) => orTell(appLook.follow(isSent)));
  return (
    <SettingItem
      title={TITLE}
      desc="随手机系统深浅变化"
      control={<Switcher value={isOn} onTap={want} label={TITLE} />}
    />
  );
}
