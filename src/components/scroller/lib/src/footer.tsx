/*
 * Draws the slot under a list. The footer status comes from the controller of the nearest frame,
 * passes through a builder and lands in a box of fixed height, which becomes a button once a load
 * has failed. `CoreScrollerFooter` supplies that builder from the nearest configuration and lets
 * the caller replace only what shows at the end of the list.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { useScrollerConfiguration } from "./configuration.ts";
import type { FooterStatus } from "./controller.ts";
import { useFrame } from "./frame.ts";
import css from "./slots.module.css";

type LoadStyle = "always" | "whenLoading";

interface LoadIndicatorBuilderProps {
  loadStyle?: LoadStyle;
  height: number;
  builder: (status: FooterStatus) => ReactNode;
}

/** Stands under the list; a tap on the failed one loads again. */
export const LoadIndicatorBuilder = observer(function LoadIndicatorBuilder(props: LoadIndicatorBuilderProps) {
  const { loadStyle = "always", height, builder } = props;
  const frame = useFrame();
  const status = frame.controller.footerStatus;
  // "whenLoading" leaves no box at all in the other statuses, so a failed load then offers nothing
  // to tap.
  if (loadStyle === "whenLoading" && status !== "loading") return null;
  const content = builder(status);
  if (status !== "failed") {
    return (
      <div className={css.footer} style={{ height }}>
        {content}
      </div>
    );
  }
  // A tap makes the frame set the status to "loading", which turns the button back into a plain
  // box.
  return (
    <button type="button" className={css.footer} style={{ height }} onClick={() => frame.onLoadMore()}>
      {content}
    </button>
  );
});

export interface ScrollerFooterProps {
  height?: number;
  loadStyle?: LoadStyle;
  /** Shown at the end of the list. */
  noMoreChild?: ReactNode;
}

/**
 * A height of 0 counts as given; only a missing one falls back to the configuration and then to
 * 60. Without a `noMoreChild`, "noMore" goes to the configured builder like any other status.
 */
export function CoreScrollerFooter({ height, loadStyle, noMoreChild }: ScrollerFooterProps) {
  const configuration = useScrollerConfiguration();
  return (
    <LoadIndicatorBuilder
      loadStyle={loadStyle}
      height={height ?? configuration?.footerHeight ?? 60}
      builder={(status) => (status === "noMore" && noMoreChild) || configuration?.footerBuilder(status)}
    />
  );
}
