import { useLayoutEffect, useRef, useState } from "react";
import { ppx, type Size } from "#packages/kt_ui/units.ts";
import type { FollowSlides } from "./carousel.tsx";
import css from "./long_pagination.module.css";

interface LongPaginationProps {
  count: number;
  follow: FollowSlides;
  /** From the strip's corner. */
  margin?: { right: Size; bottom: Size };
}

/** How much of a bar's length and colour each slide has while they stand at `position`. */
export function barShares(count: number, position: number) {
  const current = Math.floor(position) % count;
  const next = Math.ceil(position) % count;
  const travelled = position % 1;
  return Array.from({ length: count }, (_, i) => (i === current ? 1 - travelled : i === next ? travelled : 0));
}

/** A row of small bars; the current one is long and coloured, and hands both on to the next while the slides move. */
export function LongPagination({ count, follow, margin }: LongPaginationProps) {
  const row = useRef<HTMLDivElement>(null);
  const [initialFollow] = useState(() => follow);
  useLayoutEffect(
    () =>
      initialFollow((position) => {
        barShares(count, position).forEach((share, i) => {
          (row.current!.children[i] as HTMLElement).style.setProperty("--share", share.toFixed(3));
        });
      }),
    [count, initialFollow],
  );
  const { right, bottom } = margin ?? { right: ppx(16), bottom: ppx(8) };
  return (
    <div ref={row} className={css.row} style={{ right, bottom }}>
      {Array.from({ length: count }, (_, i) => (
        <span key={`LongPaginationWidget_${i}`} className={css.bar} />
      ))}
    </div>
  );
}
