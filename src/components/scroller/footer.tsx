/*
 * Draws the strip under a list from the footer status of the surrounding controller: a spinner
 * while loading, the caller's own end once nothing more comes, bare room when idle, and a retry
 * button after a failure. As an observer it redraws when that status changes, and it needs a list
 * frame above it to supply the controller. Of the two ready-made ends, one is plain text that
 * knows no status, the other a taller instance of this same footer.
 */
import { observer } from "mobx-react-lite";
import type { ReactElement, ReactNode } from "react";
import { Spinner } from "#components/spinner/spinner.tsx";
import { asset } from "#core/asset.ts";
import { DioManager } from "#core/http/dio_manager.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx, type Size } from "#packages/kt_ui/units.ts";
import { useScroller } from "./controller.ts";
import css from "./footer.module.css";

interface ScrollerFooterProps {
  height?: Size;
  /** Room above and below, such as for a bar that lies over the list's end. */
  margin?: { top?: Size; bottom?: Size };
  /**
   * With "whenLoading" the footer takes no room when idle or at the end, so `noMoreChild` is not
   * shown then; a failure still is.
   */
  loadStyle?: "always" | "whenLoading";
  /** Shown at the end of the list. */
  noMoreChild?: ReactNode;
}

interface ImageNoMoreOptions extends Pick<ScrollerFooterProps, "margin"> {
  showArrow?: boolean;
  title?: string;
}

const Footer = observer(function ScrollerFooter(props: ScrollerFooterProps) {
  const { height = ppx(54), margin = {}, loadStyle = "always", noMoreChild } = props;
  // The unit matters: calc() cannot add a bare 0 to a length, and the whole height would be
  // dropped.
  const { top = "0px", bottom = "0px" } = margin;
  const style = { height: `calc(${height} + ${top} + ${bottom})`, padding: `${top} 0 ${bottom}` };
  const controller = useScroller()!;
  const status = controller.footerStatus;
  if (loadStyle === "whenLoading" && (status === "idle" || status === "noMore")) return null;
  if (status !== "failed") {
    return (
      <div className={css.footer} style={style}>
        {status === "loading" && <Spinner size={ppx(16)} />}
        {status === "noMore" && noMoreChild}
      </div>
    );
  }
  return (
    <button type="button" className={css.footer} style={style} onClick={() => controller.onLoadMore()}>
      <span className={css.failed}>
        <img src={asset("resources/imgs/scroller-footer-refresh.png")} alt="" />
        {DioManager.isOffline ? "网络异常，请检查网络设置" : "出错了，请点击重试"}
      </span>
    </button>
  );
});

/** Stands under a list. Its `noMore` and `imageNoMore` are ready-made ends for the frame's `footer`. */
export const ScrollerFooter = Object.assign(Footer, {
  noMore: (text: string): ReactElement => <p className={css.noMore}>{text}</p>,

  imageNoMore({ margin, showArrow = false, title = "哼哼，小柚也是有底线的" }: ImageNoMoreOptions = {}) {
    const arrow = (
      <span className={css.arrow}>
        <SvgIcon name="resources/icons/post_guide_arrow.svg" width={ppx(30)} height={ppx(16)} color="var(--primary1)" />
      </span>
    );
    const end = (
      <div className={css.mascot}>
        <p className={css.noMore}>
          {title}
          {showArrow && arrow}
        </p>
        <img src={asset("resources/imgs/welfare_portrait.png")} alt="" loading="lazy" />
      </div>
    );
    // The end appears only at "noMore", but its height of 114 is held from the start.
    return <Footer height={ppx(114)} margin={margin} noMoreChild={end} />;
  },
});
