import { type ReactNode, useEffect, useState } from "react";
import { Button } from "#components/button/button.tsx";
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

export function EmptyCompleted({ picture = "resources/imgs/scroller-empty.png", text, btn }: EmptyCompletedProps) {
  return (
    <div className={css.completed}>
      <img src={asset(picture)} alt="" />
      <p>{text}</p>
      {btn}
    </div>
  );
}

/** Tells why there is no list. A tap retries with the nearest frame unless the page does it itself. */
export function EmptyFailed({ onTap }: { onTap?: () => void }) {
  const { isOffline } = DioManager;
  const frame = useScroller();
  return (
    <EmptyCompleted
      picture={`resources/imgs/scroller-${isOffline ? "offline" : "error"}.png`}
      text={isOffline ? "网络异常，请检查网络设置" : "出错了，请稍后再试"}
      btn={<RoundButton text="点击重试" onTap={() => (onTap ? onTap() : frame?.onEmptyLoad())} />}
    />
  );
}

/** The button under a picture that stands for a list. */
export const RoundButton = (props: { text: string; onTap: () => void }) => (
  <Button size="md" corner="round" mode="linear" skin="primary" {...props} />
);
