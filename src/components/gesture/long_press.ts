import { type PointerEvent, type SyntheticEvent, useEffect, useRef } from "react";

const LONG_PRESS = 500;
/** A finger that moves further than this scrolls, in pixels. */
const STILL = 10;

/** Handlers for something that also answers to being held. The tap that ends the hold does not count. */
export function useLongPress(onLongPress?: () => void) {
  const press = useRef<{ timer?: ReturnType<typeof setTimeout>; x: number; y: number; isLong: boolean }>(undefined);
  const end = () => clearTimeout(press.current?.timer);
  useEffect(() => end, []);
  if (!onLongPress) return {};
  return {
    onPointerDown({ clientX: x, clientY: y, isPrimary }: PointerEvent) {
      end();
      const held = { x, y, isLong: false };
      if (!isPrimary) return;
      const timer = setTimeout(() => {
        held.isLong = true;
        onLongPress();
      }, LONG_PRESS);
      press.current = Object.assign(held, { timer });
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      const { x, y } = press.current ?? { x: clientX, y: clientY };
      if (Math.hypot(clientX - x, clientY - y) > STILL) end();
    },
    onPointerUp: end,
    onPointerCancel: end,
    onClickCapture(event: SyntheticEvent) {
      if (press.current?.isLong) event.stopPropagation();
      press.current = undefined;
    },
    onContextMenu: (event: SyntheticEvent) => event.preventDefault(),
  };
}
