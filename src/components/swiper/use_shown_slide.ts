import { useRef, useState } from "react";

/** Tells which slide the reader sees: each that the carousel moves to, and the current one whenever it comes into sight. */
export function useShownSlide<Slide>(slides: readonly Slide[], onFocus?: (slide: Slide, index: number) => void) {
  const current = useRef(0);
  const [isSeen, setIsSeen] = useState(false);
  const focus = (index: number) => {
    current.current = index;
    onFocus?.(slides[index]!, index);
  };
  return {
    carousel: { isPlaying: isSeen, onSelect: focus },
    sight: {
      onVisible() {
        setIsSeen(true);
        focus(current.current);
      },
      onInvisible: () => setIsSeen(false),
    },
  };
}
