import type { CSSProperties, ReactNode } from "react";
import { ZqImage } from "#components/image/image.tsx";
import css from "./exception.module.css";

/** Why content can be missing: a picture and a line of text. */
export const FAILURES = {
  error: { picture: "resources/imgs/scroller-error.png", message: "出错了，请稍后再试" },
  offline: { picture: "resources/imgs/scroller-offline.png", message: "网络异常，请检查网络设置" },
};

type Failure = (typeof FAILURES)["error"];

interface ExceptionWidgetProps extends Failure {
  onRetry: () => void;
  /** Room around it, as CSS writes it. */
  padding?: CSSProperties["padding"];
}

/** Stands in the middle of a page that can't load its content. */
export function ExceptionWidget({ onRetry, padding, ...failure }: ExceptionWidgetProps) {
  return (
    <div className={css.area}>
      <div style={{ padding }}>
        <FailureView {...failure}>
          <button type="button" className={css.retry} onClick={() => onRetry()}>
            点击重试
          </button>
        </FailureView>
      </div>
    </div>
  );
}

type FixedProps = Omit<ExceptionWidgetProps, keyof Failure>;

ExceptionWidget.error = (props: FixedProps) => <ExceptionWidget {...FAILURES.error} {...props} />;
ExceptionWidget.offline = (props: FixedProps) => <ExceptionWidget {...FAILURES.offline} {...props} />;

export const FailureView = ({ picture, message, children }: Failure & { children: ReactNode }) => (
  <div className={css.failure}>
    <ZqImage className={css.picture} src={picture} />
    <p className={css.message}>{message}</p>
    {children}
  </div>
);
