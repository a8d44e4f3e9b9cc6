import { reaction } from "mobx";
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from "react";
import { CurrentTabs, TabController } from "#toolkit/tab_controller.ts";

interface TabifyControllerProps {
  length: number;
  initialIndex: number;
  /** Called with the new tab once its page stands still. */
  onChange?: (index: number) => void;
  /** Together with `onChange`: the tab to show. */
  index?: number;
  children: ReactNode;
}

/** Gives the tabs below one controller, which any of their pages can find. */
export function TabifyController({ length, initialIndex, onChange, index, children }: TabifyControllerProps) {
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
  return <CurrentTabs value={controller}>{children}</CurrentTabs>;
}
