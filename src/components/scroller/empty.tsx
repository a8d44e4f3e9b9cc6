import { observer } from "mobx-react-lite";
import { type ReactNode, use, useLayoutEffect, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { FAILURES, Placeholder, RetryButton } from "#components/exception/exception.tsx";
import { asset } from "#core/asset.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { OwnPage, useOfReader } from "#core/user/reader.ts";
import { isLogin } from "#core/user/user.ts";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import { type EmptyStatus, useScroller } from "./controller.ts";
import css from "./empty.module.css";

/** What stands in for an empty list once it is sure that it is empty; a function decides for every status. */
export type EmptyView = ReactNode | ((status: EmptyStatus) => ReactNode);

/** Takes the place of an empty list. */
export const EmptySlot = observer(function EmptySlot({ view }: { view: EmptyView }) {
  const { emptyStatus } = useScroller()!;
  if (typeof view === "function") return view(emptyStatus);
  if (emptyStatus === "loading") return <EmptyLoading />;
  if (emptyStatus === "failed") return <EmptyWidget />;
  return emptyStatus === "completed" && (view ?? ScrollerEmpty.normal("暂无数据"));
});

/** Keeps the list's place; while that is in sight, the animation plays in the middle of the screen, over everything. */
function EmptyLoading() {
  const { overlay } = usePageContext();
  const [isSeen, setIsSeen] = useState(false);
  // In the same frame as the list's first rows, over which it would stand.
  useLayoutEffect(() => {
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

interface EmptyWidgetProps {
  /** Absent: a tap loads the nearest list again. */
  onTap?: () => void;
}

/** Tells why there is nothing to see, and offers what helps. */
export const EmptyWidget = (props: EmptyWidgetProps) =>
  use(OwnPage) && !DioManager.isOffline ? <OwnFailure {...props} /> : <Failure {...props} />;

function Failure({ onTap }: EmptyWidgetProps) {
  const { picture, message } = DioManager.isOffline ? FAILURES.offline : FAILURES.error;
  const scroller = useScroller();
  return (
    <Empty picture={picture} text={message}>
      {/* A list follows the network itself. */}
      {onTap ? (
        <RetryButton onRetry={onTap} />
      ) : (
        <RoundButton text="点击重试" onTap={() => void scroller?.onEmptyLoad()} />
      )}
    </Empty>
  );
}

/** Once a guest has logged in, the page loads for them by itself. */
function OwnFailure(props: EmptyWidgetProps) {
  const isLoggedIn = useOfReader(() => isLogin({ needLogin: false }).catch(() => true));
  if (isLoggedIn === undefined) return;
  if (isLoggedIn) return <Failure {...props} />;
  return ScrollerEmpty.normal("未登录，登录后可查看", { btnText: "立即登录", onBtnTap: () => void isLogin() });
}

interface EmptyProps {
  picture?: string;
  text: string;
  children?: ReactNode;
}

const Empty = ({ picture = "resources/imgs/scroller-empty.png", text, children }: EmptyProps) => (
  <div className={css.completed}>
    <Placeholder picture={picture} message={text}>
      {children}
    </Placeholder>
  </div>
);

const RoundButton = (props: { text: string; onTap: () => void }) => <Button mode="linear" skin="primary" {...props} />;

/** Ready-made views for the frame's `empty`. */
export const ScrollerEmpty = {
  normal: (text: string, { btnText, onBtnTap }: { btnText?: string; onBtnTap?: () => void } = {}) => (
    <Empty text={text}>{btnText && onBtnTap && <RoundButton text={btnText} onTap={onBtnTap} />}</Empty>
  ),
  tail: (text: string, { tail }: { tail?: ReactNode } = {}) => <Empty text={text}>{tail}</Empty>,
};
