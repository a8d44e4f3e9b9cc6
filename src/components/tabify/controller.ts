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

export function useTabifyController(length: number, { initialIndex, onChange, index }: TabifyControllerOptions) {
  const [controller] = useState(() => new TabController(length, initialIndex));
  /** What the page has asked for last, or been told. */
  const known = useRef(index);
  const report = useEffectEvent((settled: number) => {
    known.current = settled;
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
    const isNew = index !== known.current; // otherwise the page has yet to hear of the tab that the reader goes to
    const isStill = controller.position === controller.settledIndex && !controller.isChanging;
    known.current = index;
    if (isNew || isStill) controller.animateTo(index);
  });
  return controller;
}
