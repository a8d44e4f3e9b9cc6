import { useRef } from "react";
import type { Host } from "./host.ts";
import css from "./phone.module.css";

const FAR_ENOUGH = 60;

/** The left edge of the screen, where a swipe closes the front screen while the module has no page to go back to. */
export function BackSwipe({ host }: { host: Host }) {
  const start = useRef(0);
  return (
    <div
      className={css.edge}
      onPointerDown={(event) => {
        start.current = event.clientX;
        event.currentTarget.setPointerCapture(event.pointerId);
      }}
      onPointerUp={(event) => {
        if (event.clientX - start.current > FAR_ENOUGH) void host.close();
      }}
    />
  );
}
