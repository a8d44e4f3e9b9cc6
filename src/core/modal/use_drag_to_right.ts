import { type RefObject, useEffect, useEffectEvent } from "react";
import { trackDrag } from "#toolkit/track_drag.ts";

const FAR = 100;
/** In pixels a millisecond. */
const FAST = 0.1;
const STEP = 50;

/** Moves a sheet's content down with a finger that goes right, and closes it after a long way or a flick. */
export function useDragToRight(
  isOn: boolean,
  sheet: RefObject<HTMLElement | null>,
  content: RefObject<HTMLElement | null>,
  close: () => void,
) {
  const onClose = useEffectEvent(close);
  useEffect(() => {
    if (!isOn) return;
    let offset = 0;
    let lastX = 0;
    let timer: ReturnType<typeof setTimeout>;
    const put = (to: number, time = 0) => {
      offset = to;
      Object.assign(content.current!.style, { translate: `0 ${to}px`, transition: `translate ${time}ms linear` });
    };
    const springBack = () => {
      put(offset < 2 ? 0 : offset / 2, STEP);
      if (offset) timer = setTimeout(springBack, STEP);
    };
    const untrack = trackDrag(sheet.current!, {
      onStart() {
        clearTimeout(timer);
        put(0);
        lastX = 0;
      },
      onMove(x) {
        const to = offset + x - lastX;
        lastX = x;
        if (to > 0) put(to);
      },
      onEnd: (speed) => (offset > FAR || speed > FAST ? onClose() : springBack()),
      onCancel: springBack,
    });
    return () => {
      clearTimeout(timer);
      untrack();
    };
  }, [isOn, sheet, content]);
}
