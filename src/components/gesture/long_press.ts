import { type PointerEvent, type SyntheticEvent, useEffect, useRef } from "react";

const LONG_PRESS = 500;
/** A finger that moves further than this scrolls, in pixels. */
const STILL = 10;

const keepBack = (event: Event) => event.stopPropagation();

/** What a hold opens may lie under the finger by its end: the tap that ends the hold reaches nothing. */
function dropNextTap() {
  const options = { capture: true, once: true };
  addEventListener("click", keepBack, options);
  addEventListener("pointerdown", () => removeEventListener("click", keepBack, options), options);
}

/** Handlers for something that also answers to being held. */
export function useLongPress(onLongPress?: () => void) {
  const press = useRef<{ timer: ReturnType<typeof setTimeout>; x: number; y: number }>(undefined);
  const end = () => clearTimeout(press.current?.timer);
  useEffect(() => end, []);
  if (!onLongPress) return {};
  return {
    onPointerDown({ clientX: x, clientY: y, isPrimary }: PointerEvent) {
      end();
      if (!isPrimary) return;
      const hold = () => {
        dropNextTap();
        onLongPress();
      };
      press.current = { timer: setTimeout(hold, LONG_PRESS), x, y };
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      const { x, y } = press.current ?? { x: clientX, y: clientY };
      if (Math.hypot(clientX - x, clientY - y) > STILL) end();
    },
    onPointerUp: end,
    onPointerCancel: end,
    onContextMenu: (event: SyntheticEvent) => event.preventDefault(),
  };
}
