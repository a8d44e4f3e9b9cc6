import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect } from "react";
import { FAILURES } from "#components/exception/exception.tsx";
import { asset } from "#core/asset.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { useScroller } from "./controller.ts";
import css from "./header.module.css";

interface ScrollerHeaderProps {
  /** Fills all that the pull uncovers: a colour or a gradient. */
  color?: string;
  /** How long it shows that the refresh has ended, in milliseconds. */
  completeDuration?: number;
  /** Shown once the refresh has succeeded. */
  completedChild?: ReactNode;
}

const HEIGHT = 60;

/** Stands right above the list, out of sight until a pull brings it down. */
export const ScrollerHeader = observer(function ScrollerHeader(props: ScrollerHeaderProps) {
  const { color, completeDuration = 1000, completedChild } = props;
  const controller = useScroller()!;
  const status = controller.headerStatus;
  useLayoutEffect(() => {
    controller.header = { height: HEIGHT, completeDuration };
  }, [controller, completeDuration]);
  const isMoving = status === "refreshing" || status === "completed";
  const picture = `resources/imgs/scroller-refreshing.${isMoving ? "webp" : "png"}`;
  return (
    <div className={css.header} style={{ background: color, height: color ? undefined : ppx(HEIGHT) }}>
      {(status === "completed" && completedChild) || (
        <div className={css.indicator} style={{ height: ppx(HEIGHT) }}>
          {status === "failed" ? (
            <p className={css.failed} style={{ color: color && "var(--color1)" }}>
              {FAILURES[DioManager.isOffline ? "offline" : "error"].message}
            </p>
          ) : (
            <img src={asset(picture)} width={40} height={40} alt="" loading="lazy" />
          )}
        </div>
      )}
    </div>
  );
});
