import type { CSSProperties } from "react";
import { ZqImage } from "#components/image/image.tsx";
import css from "./exception.module.css";

const SITUATIONS = {
  error: { picture: "resources/imgs/scroller-error.png", message: "出错了，请稍后再试" },
  offline: { picture: "resources/imgs/scroller-offline.png", message: "网络异常，请检查网络设置" },
};

interface ExceptionWidgetProps {
  picture: string;
  message: string;
  onRetry: () => void;
  /** Room around it, as CSS writes it. */
  padding?: CSSProperties["padding"];
}

type SituationProps = Pick<ExceptionWidgetProps, "onRetry" | "padding">;

/** Stands where a page's content would, when it can't be loaded. */
export function ExceptionWidget({ picture, message, onRetry, padding }: ExceptionWidgetProps) {
  return (
    <div className={css.area}>
      <div className={css.exception} style={{ padding }}>
        <ZqImage className={css.picture} src={picture} />
        <p className={css.message}>{message}</p>
        <button type="button" className={css.retry} onClick={() => onRetry()}>
          点击重试
        </button>
      </div>
    </div>
  );
}

ExceptionWidget.error = (props: SituationProps) => <ExceptionWidget {...SITUATIONS.error} {...props} />;
ExceptionWidget.offline = (props: SituationProps) => <ExceptionWidget {...SITUATIONS.offline} {...props} />;
