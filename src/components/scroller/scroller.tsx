import type { ReactNode } from "react";
import { Button } from "#components/button/button.tsx";
import { CoreScrollerFooter } from "./lib/src/footer.tsx";
import { CoreScroller, type ScrollerProps } from "./lib/src/scroller.tsx";
import { type FooterMargin, ZqDefaultScroller } from "./lib/zq.tsx";

export { LazyList } from "./lazy_list.tsx";
export { ScrollerMultiChild } from "./lib/src/child.tsx";
export { ScrollerController } from "./lib/src/controller.ts";
export { EmptyIndicatorBuilder } from "./lib/src/empty.tsx";
export { useScroller } from "./lib/src/frame.ts";
export { ScrollerHeader } from "./lib/src/header.tsx";
export type { RefreshParams, ScrollerLoad } from "./lib/src/scroller_state.ts";
export { useScrollerList } from "./list_state.ts";

/** The paged list frame that every list page stands on. */
export function Scroller(props: ScrollerProps) {
  return (
    <ZqDefaultScroller>
      <CoreScroller {...props} />
    </ZqDefaultScroller>
  );
}

/** Empty views for the frame's `empty`. */
export const ScrollerEmpty = {
  normal(text: string, { btnText, onBtnTap }: { btnText?: string; onBtnTap?: () => void } = {}) {
    const btn = btnText && onBtnTap && <Button mode="linear" skin="primary" text={btnText} onTap={onBtnTap} />;
    return ZqDefaultScroller.emptyCompleted(text, { btn });
  },
  tail: (text: string, { tail }: { tail?: ReactNode } = {}) => ZqDefaultScroller.emptyCompleted(text, { btn: tail }),
};

/** A footer of its own height. Its `noMore` and `imageNoMore` are ends of a list for the frame's `footer`. */
export const ScrollerFooter = Object.assign(CoreScrollerFooter, {
  noMore: (text: string) => ZqDefaultScroller.footerNoMore(text),
  imageNoMore({ margin, showArrow = false, title = "哼哼，小柚也是有底线的" }: ImageNoMoreOptions = {}) {
    return ZqDefaultScroller.footerImageNoMore(showArrow, title, margin);
  },
});

interface ImageNoMoreOptions {
  margin?: FooterMargin;
  showArrow?: boolean;
  title?: string;
}

/** The failure view for pages without a list. */
export const EmptyWidget = ({ onTap }: { onTap?: () => void }) => ZqDefaultScroller.emptyFailed({ onTap });
