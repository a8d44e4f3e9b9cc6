/*
 * Gives the lists below it their shared look: builders that turn each status into a view, and the
 * sizes and times of the slots, handed down through `CurrentConfiguration`. The functions attached
 * to `ZqDefaultScroller` make ready views for single lists, to be passed as a scroller's `empty`
 * or `footer`.
 */
import type { ReactNode } from "react";
import { Spinner } from "#components/spinner/spinner.tsx";
import { asset } from "#core/asset.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { CurrentConfiguration, type ScrollerConfiguration } from "./src/configuration.ts";
import { CoreScrollerFooter } from "./src/footer.tsx";
import { EmptyCompleted, EmptyFailed, EmptyLoading } from "./zq_empty.tsx";
import css from "./zq_footer.module.css";
import { FooterFailed } from "./zq_footer.tsx";

const look: Pick<ScrollerConfiguration, "headerBuilder" | "emptyBuilder" | "footerBuilder"> = {
  headerBuilder(status) {
    // "completed" keeps the moving picture, so it doesn't freeze while the finished header is
    // still in sight.
    const isMoving = status === "refreshing" || status === "completed";
    const picture = `resources/imgs/scroller-refreshing.${isMoving ? "webp" : "png"}`;
    return <img src={asset(picture)} width={40} height={40} alt="" loading="lazy" />;
  },
  // Any other status, such as "idle", gives `undefined`, and React draws nothing.
  emptyBuilder(status) {
    if (status === "loading") return <EmptyLoading />;
    if (status === "completed") return <EmptyCompleted text="暂无数据" />;
    if (status === "failed") return <EmptyFailed />;
  },
  // "idle" and "noMore" draw nothing here, yet the footer keeps its height, so the list doesn't
  // jump when the spinner comes.
  footerBuilder(status) {
    if (status === "loading") return <Spinner size={ppx(16)} />;
    if (status === "failed") return <FooterFailed />;
  },
};

/** The look that all lists share. */
export function ZqDefaultScroller({ children }: { children: ReactNode }) {
  const configuration = { ...look, headerHeight: ppx(60), refreshCompleteDuration: 1000, footerHeight: ppx(54) };
  return <CurrentConfiguration value={configuration}>{children}</CurrentConfiguration>;
}

// Passed as `empty`, the element is no slot of its own to `CoreScroller`, so it shows only at
// "completed"; loading and failure keep the shared look.
ZqDefaultScroller.emptyCompleted = (text: string, { btn }: { btn?: ReactNode } = {}) => (
  <EmptyCompleted text={text} btn={btn} />
);

// Without `onTap` the button retries through the nearest frame.
ZqDefaultScroller.emptyFailed = ({ onTap }: { onTap?: () => void } = {}) => <EmptyFailed onTap={onTap} />;

ZqDefaultScroller.footerNoMore = (text: string) => <p className={css.noMore}>{text}</p>;

/**
 * Both are added to the footer's height and set as margins within it: 10 and 20 make `ppx(114) +
 * 30`, of which the mascot keeps `ppx(114)`.
 */
export interface FooterMargin {
  top?: number;
  bottom?: number;
}

/** The end of a list with the mascot, clear of what lies over the list's end by `margin` (pixels). */
ZqDefaultScroller.footerImageNoMore = (
  showArrow: boolean,
  title: string,
  { top = 0, bottom = 0 }: FooterMargin = {},
) => (
  <CoreScrollerFooter
    height={ppx(114) + top + bottom}
    noMoreChild={
      <div className={css.mascot} style={{ marginTop: top, marginBottom: bottom }}>
        <p className={css.noMore}>
          {title}
          {showArrow && (
            <span className={css.arrow}>
              <SvgIcon
                name="resources/icons/post_guide_arrow.svg"
                width={ppx(30)}
                height={ppx(16)}
                color="var(--primary1)"
              />
            </span>
          )}
        </p>
        <img src={asset("resources/imgs/welfare_portrait.png")} alt="" loading="lazy" />
      </div>
    }
  />
);
