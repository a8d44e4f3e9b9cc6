import { type ReactNode, useEffect, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { FAILURES, Placeholder } from "#components/exception/exception.tsx";
import { asset } from "#core/asset.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { useScroller } from "./src/frame.ts";
import css from "./zq_empty.module.css";

/** Keeps the list's place; while that is in sight, the animation plays in the middle of the screen, over everything. */
export function EmptyLoading() {
  const { overlay } = usePageContext();
  const [isSeen, setIsSeen] = useState(false);
  useEffect(() => {
    const remove = isSeen ? overlay.insert(<LoadingAnimation />) : undefined;
    return () => void remove?.();
  }, [overlay, isSeen]);
  return (
    <VisibilityWrapper visibleFraction={0.1} onVisible={() => setIsSeen(true)} onInvisible={() => setIsSeen(false)}>
      <div className={css.place} />
    </VisibilityWrapper>
  );
}

const LoadingAnimation = () => (
  <div className={css.loading}>
    <img src={asset("resources/imgs/scroller-loading.webp")} alt="加载中" />
  </div>
);

interface EmptyCompletedProps {
  picture?: string;
  text: string;
  btn?: ReactNode;
}

export const EmptyCompleted = ({ picture = "resources/imgs/scroller-empty.png", text, btn }: EmptyCompletedProps) => (
  <div className={css.completed}>
    <Placeholder picture={picture} message={text}>
      {btn}
    </Placeholder>
  </div>
);

/** Tells why there is no list. A tap retries with the nearest frame unless the page does it itself. */
export function EmptyFailed({ onTap }: { onTap?: () => void }) {
  const { picture, message } = DioManager.isOffline ? FAILURES.offline : FAILURES.error;
  const frame = useScroller();
  const retry = () => (onTap ? onTap() : frame?.onEmptyLoad());
  const btn = <Button mode="linear" skin="primary" text="点击重试" onTap={retry} />;
  return <EmptyCompleted picture={picture} text={message} btn={btn} />;
}
