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
}

/** Where the cheering stands. It keeps the place of a gift's first bean until whoever gets the beans moves. */
class Tip {
  gift?: Gift;
  place: Place = { x: 0, y: 0 };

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
  useEffect(() => () => tip.hide(), []); // the next sheet may be opened before the gift has gone out
  if (!gift || gift !== purse.gift) return null;
  const left = `max(${place.x}px, ${ppx(200)})`; // beside what the reader has left
  return (
    <span className={css.tip} style={{ left, top: place.y }}>
      {cheer(gift.count)}
      <em>+{gift.count}</em>
    </span>
  );
});
