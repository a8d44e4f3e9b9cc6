import { reaction } from "mobx";
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { TabController } from "#toolkit/tab_controller.ts";

interface TabifyControllerOptions {
  initialIndex?: number;
  /** Called with the new tab once its page stands still. */
  onChange?: (index: number) => void;
  /** Together with `onChange`: the tab to show. */
  index?: number;
}

type Keys = readonly (string | undefined)[];

/** Where others come before tabs that have been shown there is a new one, which knows their new places. */
function useController(keys: Keys, initialIndex?: number) {
  const [known, know] = useState(() => ({ keys, controller: new TabController(keys.length, initialIndex) }));
  const { controller } = known;
  if (keys.length === known.keys.length) return controller;
  const placeOf = (index: number) => (known.keys[index] === undefined ? index : keys.indexOf(known.keys[index]));
  const haveMoved = [...controller.shown].some((index) => placeOf(index) > index);
  know({ keys, controller: haveMoved ? controller.moved(keys.length, placeOf) : controller });
  return controller;
}

export function useTabifyController(keys: Keys, { initialIndex, onChange, index }: TabifyControllerOptions) {
  const { length } = keys;
  const controller = useController(keys, initialIndex);
  const idOf = (index = -1) => keys[index] ?? index;
  /** What the page has asked for last, or been told. */
  const known = useRef(idOf(index));
  const report = useEffectEvent((settled: number) => {
    known.current = idOf(settled);
    onChange?.(settled);
  });
  useLayoutEffect(() => controller.setLength(length), [controller, length]);
  useEffect(
    () =>
      reaction(
        () => controller.settledIndex,
        (settled) => report(settled),
      ),
    [controller],
  );
  useEffect(() => {
    if (!onChange || index === undefined) return;
    const isNew = idOf(index) !== known.current; // otherwise the page has yet to hear of the tab that the reader goes to
    const isStill = controller.position === controller.settledIndex && !controller.isChanging;
    known.current = idOf(index);
    if (isNew || isStill) controller.animateTo(index);
  });
  return controller;
}
