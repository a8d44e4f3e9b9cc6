import { autorun } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { CurrentScrollHost } from "#components/scroller/scroll_host.ts";
import { scrollToTop } from "#components/scroller/scroll_to_top.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { preloadChapterContent } from "../services/first_chapters.ts";
import { followReading } from "../services/follow_reading.ts";
import { bookOf, useQuickRead } from "../services/quick_read_model.ts";
import css from "./content.module.css";
import { CoverCarousel } from "./cover_carousel.tsx";
import { Pages } from "./pages.tsx";
import { TitleBar } from "./title_bar.tsx";

/** The covers over the page of the book that is shown. One scroller holds both: the covers scroll away as it is read. */
export const Content = observer(function Content({ isFromRead }: { isFromRead: boolean }) {
  const model = useQuickRead();
  const { items, pager } = model;
  const element = useRef<HTMLDivElement>(null);
  const header = useRef<HTMLDivElement>(null);
  const toTop = useRef<HTMLButtonElement>(null);
  const [host] = useState({ element, pinned: 0 });

  useLayoutEffect(() => {
    if (pager) element.current!.scrollTop = 0; // other books begin at their top
  }, [pager]);
  useEffect(
    () =>
      autorun(
        () =>
          void preloadChapterContent(
            pager.index,
            items.map((item) => bookOf(item) ?? {}),
          ),
      ),
    [pager, items],
  );
  useEffect(
    () =>
      followReading(
        element.current!,
        () => header.current!.offsetHeight,
        (isOffered) => {
          const isBook = !!bookOf(model.items[model.pager.index]);
          toTop.current!.toggleAttribute("data-shown", isOffered && isBook);
        },
      ),
    [model],
  );
  const goToTop = () => {
    toTop.current!.removeAttribute("data-shown");
    scrollToTop(element.current!);
  };
  const isHeaderInSight = () => element.current!.scrollTop < header.current!.offsetHeight - 1;

  return (
    <>
      <div ref={element} className={css.scroller} data-scroller>
        <div ref={header} className={css.header}>
          <TitleBar isHidden={isFromRead} />
          <CoverCarousel />
        </div>
        <CurrentScrollHost value={host}>
          <Pages canTurn={isHeaderInSight} isFromRead={isFromRead} />
        </CurrentScrollHost>
      </div>
      <button ref={toTop} type="button" className={css.toTop} aria-label="回到顶部" onClick={goToTop}>
        <SvgIcon
          name="resources/icons/quick_read_to_top.svg"
          width={ppx(20)}
          color="linear-gradient(to right, var(--primaryLinear1))"
        />
      </button>
    </>
  );
});
