import { observable, reaction, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { type SyntheticEvent, useEffect, useMemo, useRef, useState } from "react";
import { useLongPress } from "#components/gesture/long_press.ts";
import { canGive } from "#components/red_beans/give.tsx";
import { purse } from "#components/red_beans/purse.ts";
import { bookReceiver, type Receiver } from "#components/red_beans/receiver.ts";
import { ScrollerEmpty } from "#components/scroller/scroller.tsx";
import { Toast } from "#core/modal/toast.tsx";
import { SettingManager } from "#pages/bookshelf/services/setting_manager.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import { burst } from "../burst.ts";
import { Hold } from "../hold.ts";
import type { RedbeanInfo, Target } from "../services/api.ts";
import css from "./redbean_sheet.module.css";
import { tip } from "./redbean_sheet_tips.tsx";
import { FIRST_ACT, useAction } from "./use_action.ts";

/** So long after the last bean all of them go out, in milliseconds. */
const PATIENCE = 2500;
const TIPPED = "redbean_is_show_long_press_tips";
const isBook = ({ roleId }: Target) => !roleId || roleId === "0";

let isHinted = false;

/** Once on a phone readers learn that they can hold. */
async function hintAtHold() {
  if (isHinted) return;
  isHinted = true; // at once, as the next tap may come before the phone has answered
  if ((await SettingManager.getSettingSet(TIPPED, "0")) === "1") return;
  Toast.show("长按可以连续送豆");
  void SettingManager.setSetting(TIPPED, "1");
}

interface TargetsProps {
  bookId: string;
  info: RedbeanInfo;
}

/** The book and its characters: a tap gives one a bean, a hold many. */
export const Targets = observer(function Targets({ bookId, info }: TargetsProps) {
  const context = usePageContext();
  const act = useAction(info);
  const [hold] = useState(() => new Hold());
  /** What has arrived since the popularity was asked for. */
  const given = useMemo(() => observable({ byRole: {} as Record<string, number> }), [info]);
  const { items } = info;

  useEffect(() => {
    const unfollow = reaction(
      () => lifecycle.get(),
      () => hold.end(),
    );
    return () => {
      unfollow();
      hold.end();
    };
  }, [hold]);

  const receiverOf = (target: Target): Receiver => {
    const receiver = bookReceiver(bookId, isBook(target) ? undefined : target.roleId);
    return {
      ...receiver,
      patience: PATIENCE,
      async send(count) {
        await receiver.send(count);
        runInAction(() => {
          given.byRole[target.roleId] = (given.byRole[target.roleId] ?? 0) + count;
        });
      },
    };
  };
  /** Gives one. Says whether there is another. */
  const give = (target: Target, tile: HTMLElement) => {
    const gift = purse.take(receiverOf(target));
    if (!gift) {
      Toast.show("暂无红豆，快看看如何获取红豆");
      return false;
    }
    const { right: x, top } = tile.getBoundingClientRect();
    const edge = tile.parentElement!.getBoundingClientRect().top;
    const y = Math.max(top, edge); // its row may be half out of sight
    tip.show(gift, { x, y, isHigh: y < edge + tile.offsetHeight / 2 });
    burst({ x: x - 28, y: y - 30 }, gift.count);
    return purse.count > 0;
  };
  const tap = async (target: Target, tile: HTMLElement) => {
    if (info.status === FIRST_ACT) return act();
    if (!(await canGive(context))) return;
    give(target, tile);
    if ((purse.gift?.count ?? 0) > 5) await hintAtHold();
  };
  const press = (target: Target, tile: HTMLElement) => {
    if (info.status === FIRST_ACT) return;
    void hold.start(
      () => canGive(context),
      () => {
        navigator.vibrate?.(20);
        return give(target, tile);
      },
    );
  };
  if (!items.length) return ScrollerEmpty.normal("暂无数据");
  const isBookAlone = items.length === 1 && isBook(items[0]!);
  return (
    <div className={css.targets} data-single={items.length === 1 || undefined} onScroll={() => tip.hide()}>
      {items.map((target) => (
        <TargetTile
          key={target.roleId}
          title={isBookAlone ? "送本作品红豆" : target.name}
          popularity={isBookAlone ? undefined : popularityOf(target, given.byRole[target.roleId])}
          onTap={(tile) => void tap(target, tile)}
          onHold={(tile) => press(target, tile)}
          onEnd={() => hold.end()}
        />
      ))}
    </div>
  );
});

/** Beans add to plain points, not to what is counted in ten thousands or is no number. */
const popularityOf = ({ itemPopularity: { count, unit } }: Target, given = 0) =>
  `${unit || Number.isNaN(Number(count)) ? count : Number(count) + given}${unit} 人气值`;

interface TargetTileProps {
  title?: string;
  popularity?: string;
  onTap: (tile: HTMLElement) => void;
  onHold: (tile: HTMLElement) => void;
  onEnd: () => void;
}

function TargetTile({ title, popularity, onTap, onHold, onEnd }: TargetTileProps) {
  const [tile, setTile] = useState<HTMLButtonElement | null>(null);
  const isHeld = useRef(false);
  useEffect(() => {
    // A finger that holds may stray: else the browser would scroll by it, and the beans would stop.
    const stay = (event: TouchEvent) => isHeld.current && event.preventDefault();
    tile?.addEventListener("touchmove", stay, { passive: false });
    return () => tile?.removeEventListener("touchmove", stay);
  }, [tile]);
  const { onPointerUp, onPointerCancel, ...press } = useLongPress(() => {
    isHeld.current = true;
    if (tile) onHold(tile);
  });
  const end = () => {
    isHeld.current = false;
    onPointerUp?.();
    onEnd();
  };
  return (
    <button
      type="button"
      ref={setTile}
      className={css.tile}
      onClick={({ currentTarget }: SyntheticEvent<HTMLElement>) => onTap(currentTarget)}
      {...press}
      onPointerUp={end}
      onPointerCancel={end}
      onPointerLeave={end}
    >
      <b>{title}</b>
      {popularity && <small>{popularity}</small>}
    </button>
  );
}
