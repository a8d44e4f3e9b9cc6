import { makeObservable, observableRef, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import type { Gift } from "#components/red_beans/purse.ts";
import { purse } from "#components/red_beans/purse.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./redbean_sheet.module.css";

interface Place {
  x: number;
  y: number;
  /** It is over the first row in sight, and so beside the line with what the reader has left. */
  isHigh: boolean;
}

/** Where the cheering stands. It keeps the place of a gift's first bean until whoever gets the beans moves. */
class Tip {
  gift?: Gift;
  place: Place = { x: 0, y: 0, isHigh: false };

  constructor() {
    makeObservable(this, { gift: observableRef, place: observableRef });
  }

  show(gift: Gift, place: Place) {
    runInAction(() => {
      if (gift !== this.gift) this.place = place;
      this.gift = gift;
    });
  }

  hide() {
    runInAction(() => {
      this.gift = undefined;
    });
  }
}

export const tip = new Tip();
forgetWithReader(() => tip.hide());

const cheer = (count: number) => (count > 9 ? "加油！！" : count > 4 ? "太棒了！" : "鼓励一下");

/** Cheers over whoever gets beans, and counts them, until they go out. */
export const RedbeanSheetTips = observer(function RedbeanSheetTips() {
  const { gift, place } = tip;
  useEffect(() => {
    const hide = () => tip.hide();
    addEventListener("resize", hide); // on a turned phone whoever gets the beans stands elsewhere
    return () => {
      removeEventListener("resize", hide);
      hide(); // the next sheet may be opened before the gift has gone out
    };
  }, []);
  if (!gift || gift !== purse.gift) return null;
  const { x, y, isHigh } = place;
  const left = isHigh ? `max(${x}px, ${ppx(200)})` : x; // the number of beans stays in sight
  return (
    <span className={`${css.tip} ${isHigh ? css.high : ""}`} style={{ left, top: y }}>
      {cheer(gift.count)}
      <em>+{gift.count}</em>
    </span>
  );
});
