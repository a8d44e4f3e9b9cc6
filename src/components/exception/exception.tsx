import { reaction } from "mobx";
import { type CSSProperties, type ReactNode, useEffect, useEffectEvent } from "react";
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { connectivity } from "#platform/connectivity.ts";
import { lifecycle } from "#toolkit/lifecycle.ts";
import css from "./exception.module.css";

interface Reason {
  picture: string;
  message: string;
}

/** Why content can be missing. */
export const FAILURES = {
  error: { picture: "resources/imgs/scroller-error.png", message: "出错了，请稍后再试" },
  offline: { picture: "resources/imgs/scroller-offline.png", message: "网络异常，请检查网络设置" },
} satisfies Record<string, Reason>;

/** Stands for missing content: a picture, a line of text and perhaps a button. */
export const Placeholder = ({ picture, message, children }: Reason & { children?: ReactNode }) => (
  <div className={css.placeholder}>
    <ZqImage className={css.picture} src={picture} />
    <p className={css.message}>{message}</p>
    {children}
  </div>
);

/** Tries again at a tap, and by itself when the app or the network is back. */
export function RetryButton({ onRetry, width }: { onRetry: () => void; width?: string }) {
  const retry = useEffectEvent(onRetry);
  useEffect(
    () =>
      reaction(
        () => lifecycle.get() === "resumed" && connectivity() !== "none",
        (isBack) => isBack && retry(),
      ),
    [],
  );
  return <Button mode="linear" skin="primary" width={width} text="点击重试" onTap={onRetry} />;
}

interface ExceptionWidgetProps extends Reason {
  onRetry: () => void;
  /** Room around it, as CSS writes it. */
  padding?: CSSProperties["padding"];
}

/** Stands in the middle of a page that can't load its content. */
export const ExceptionWidget = ({ onRetry, padding, ...reason }: ExceptionWidgetProps) => (
  <div className={css.area}>
    <div style={{ padding }}>
      <Placeholder {...reason}>
        <RetryButton width={ppx(100)} onRetry={onRetry} />
      </Placeholder>
    </div>
  </div>
);

type FixedProps = Omit<ExceptionWidgetProps, keyof Reason>;

ExceptionWidget.error = (props: FixedProps) => <ExceptionWidget {...FAILURES.error} {...props} />;
ExceptionWidget.offline = (props: FixedProps) => <ExceptionWidget {...FAILURES.offline} {...props} />;

/** Stands at a fixed height on a page that can't load its content: `<LoadError {...FAILURES.offline} onRetry={…} />`. */
export const LoadError = ({ onRetry, ...reason }: Reason & { onRetry: () => void }) => (
  <div className={css.loadError}>
    <Placeholder {...reason}>
      <RetryButton onRetry={onRetry} />
    </Placeholder>
  </div>
);
