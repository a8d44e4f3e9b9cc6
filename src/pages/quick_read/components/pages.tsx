import { observer } from "mobx-react-lite";
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import { Guard } from "#components/exception/guard.tsx";
import { trackDrag } from "#toolkit/track_drag.ts";
import { EDGE } from "../services/pager.ts";
import { keyOf, useQuickRead } from "../services/quick_read_model.ts";
import { BookPage } from "./book_page.tsx";
import { HotScreen } from "./hot_screen.tsx";
import { MoreBooks } from "./more_books.tsx";
import css from "./pages.module.css";

interface PagesProps {
  /** Whether a finger may turn the page: not while the text is read. */
  canTurn: () => boolean;
  isFromRead: boolean;
}

/** One page for each book, side by side. Only those around the one that is shown exist. */
export const Pages = observer(function Pages({ canTurn, isFromRead }: PagesProps) {
  const { items, pager } = useQuickRead();
  const track = useRef<HTMLDivElement>(null);

  const place = useEffectEvent(() => {
    for (const page of track.current!.children as HTMLCollectionOf<HTMLElement>) {
      const at = pager.placeOf(Number(page.dataset.page));
      page.style.transform = at ? `translateX(${at * 100}%)` : "";
      page.style.visibility = Math.abs(at) > 1 ? "hidden" : ""; // the browser paints those beside ahead
    }
  });
  useLayoutEffect(() => place()); // also the pages that have just been made
  useLayoutEffect(() => pager.follow(() => place()), [pager]);
  const mayTurn = useEffectEvent(canTurn);
  useEffect(() => {
    const element = track.current!;
    let start = 0;
    return trackDrag(element, {
      canStart: ({ clientX }) => clientX >= EDGE && mayTurn(),
      onStart() {
        pager.hold(pager.pagePosition);
        start = pager.position;
      },
      onMove(x) {
        const to = start - x / element.clientWidth;
        pager.moveTo(Math.max(pager.base - 1, Math.min(to, pager.base + 1)));
      },
      onEnd: (speed) => pager.turn(-speed / element.clientWidth),
      onCancel: () => pager.slideTo(pager.base),
    });
  }, [pager]);

  return (
    <div ref={track} className={css.pages}>
      {pager.drawn.map((index) => {
        const item = items[index]!;
        const isShown = index === pager.base;
        return (
          <section key={keyOf(item)} className={isShown ? css.shown : css.beside} data-page={index} inert={!isShown}>
            <Guard>
              {item === "more" ? (
                <MoreBooks />
              ) : item === "hot" ? (
                <HotScreen />
              ) : (
                <BookPage book={item} isShown={isShown} isFromRead={isFromRead} />
              )}
            </Guard>
          </section>
        );
      })}
    </div>
  );
});
