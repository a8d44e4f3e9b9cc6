import { type RefObject, useEffect, useEffectEvent, useRef, useState } from "react";
import { speedTo } from "#components/scroller/speed_to.ts";
import type { RankRecord } from "#components/store_modules/models/rank_record.ts";

/** So many books before a rank's end the next one counts as shown. */
const AHEAD = 2;

/** Which rank's books a strip of all their books shows, and the function that scrolls to another's. */
export function useShownRank(row: RefObject<HTMLDivElement | null>, ranks: readonly RankRecord[]) {
  const [latest, setShown] = useState(0);
  const shown = Math.min(latest, ranks.length - 1); // a reload may bring fewer ranks
  /** Where the strip is scrolling by itself; on its way it passes ranks that nobody chose. */
  const goal = useRef<number>(undefined);
  const startOf = (rank: number) => ranks.slice(0, rank).reduce((count, { items }) => count + items.length, 0);
  const stepOf = (strip: HTMLElement) => strip.firstElementChild!.getBoundingClientRect().width;

  const follow = useEffectEvent(() => {
    const strip = row.current!;
    if (goal.current !== undefined) {
      if (Math.abs(strip.scrollLeft - goal.current) < 1) goal.current = undefined;
      return;
    }
    const place = strip.scrollLeft / stepOf(strip);
    if (shown < ranks.length - 1 && place >= startOf(shown + 1) - AHEAD) setShown(shown + 1);
    else if (shown > 0 && place <= startOf(shown) - AHEAD) setShown(shown - 1);
  });
  useEffect(() => {
    const strip = row.current!;
    const takeOver = () => {
      goal.current = undefined;
    };
    const listener = () => follow();
    strip.addEventListener("scroll", listener, { passive: true });
    strip.addEventListener("touchmove", takeOver, { passive: true });
    return () => {
      strip.removeEventListener("scroll", listener);
      strip.removeEventListener("touchmove", takeOver);
    };
  }, [row]);

  function show(rank: number) {
    const strip = row.current!;
    setShown(rank);
    if (!strip.firstElementChild) return;
    const left = Math.min(startOf(rank) * stepOf(strip), strip.scrollWidth - strip.clientWidth);
    if (Math.abs(left - strip.scrollLeft) < 1) return;
    goal.current = left;
    speedTo(strip, "scrollLeft", left);
  }
  return [shown, show] as const;
}
