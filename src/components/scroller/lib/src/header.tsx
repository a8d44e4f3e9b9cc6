/*
 * Draws the slot that a pull-down uncovers. `ScrollerHeader` settles height, duration and look
 * from its props and the nearest configuration, and `RefreshIndicatorBuilder` draws the result for
 * the header status of the frame's controller. The measures also travel the other way: they are
 * written to `frame.header`, where code outside the React tree can read them.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect } from "react";
import { useScrollerConfiguration } from "./configuration.ts";
import type { HeaderStatus } from "./controller.ts";
import { useFrame } from "./frame.ts";
import css from "./slots.module.css";

interface RefreshIndicatorBuilderProps {
  height: number;
  completeDuration: number;
  color?: string;
  builder: (status: HeaderStatus) => ReactNode;
}

/** Stands right above the list, out of sight until a pull brings it down. */
export const RefreshIndicatorBuilder = observer(function RefreshIndicatorBuilder(props: RefreshIndicatorBuilderProps) {
  const { height, completeDuration, color, builder } = props;
  const frame = useFrame();
  // Runs before the browser paints, so the frame has the new measures as soon as the header shows.
  // It writes a plain field, which draws nothing again.
  useLayoutEffect(() => {
    frame.header = { height, completeDuration };
  }, [frame, height, completeDuration]);
  // With a colour the inline height is left out and the stylesheet decides, so that the colour can
  // reach beyond the indicator; without one the box is exactly `height` tall.
  return (
    <div className={css.header} style={{ backgroundColor: color, height: color ? undefined : height }}>
      {builder(frame.controller.headerStatus)}
    </div>
  );
});

interface ScrollerHeaderProps {
  /** Fills all that the pull uncovers. */
  color?: string;
  /** In milliseconds. */
  completeDuration?: number;
  /** Shown once the refresh has succeeded. */
  completedChild?: ReactNode;
}

export function ScrollerHeader({ color, completeDuration, completedChild }: ScrollerHeaderProps) {
  const configuration = useScrollerConfiguration();
  // One value serves both the frame's measure and the indicator's box, so the two agree. A
  // `completedChild` takes the place of that box and brings its own height.
  const height = configuration?.headerHeight ?? 60;
  return (
    <RefreshIndicatorBuilder
      height={height}
      completeDuration={completeDuration ?? configuration?.refreshCompleteDuration ?? 500}
      color={color}
      builder={(status) =>
        (status === "completed" && completedChild) || (
          <div className={css.indicator} style={{ height }}>
            {configuration?.headerBuilder(status)}
          </div>
        )
      }
    />
  );
}
