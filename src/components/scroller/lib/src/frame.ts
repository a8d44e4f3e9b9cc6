import { createContext, use } from "react";
import type { ScrollerState } from "./scroller_state.ts";

export const CurrentFrame = createContext<ScrollerState | null>(null);

/** The nearest list frame: `refresh(params)` hands page 1 to its page, `onEmptyLoad()` retries. */
export const useScroller = () => use(CurrentFrame);

/** For the views that only make sense inside a frame. */
export function useFrame() {
  const frame = useScroller();
  if (!frame) throw new Error("There is no Scroller above this component.");
  return frame;
}
