import { reaction } from "mobx";
import { useEffect, useEffectEvent, useLayoutEffect, useState } from "react";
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
  const report = useEffectEvent((settled: number) => onChange?.(settled));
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
    const isStill = controller.position === controller.settledIndex && !controller.isChanging;
    if (onChange && index !== undefined && isStill) controller.animateTo(index);
  });
  return controller;
}
