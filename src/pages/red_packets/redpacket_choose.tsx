/*
 * Lets the reader choose the kind of red packet by swiping or tapping, then leads on to the form.
 * The chosen `ruleType` lives in the page, while the strip's scroll position decides it: a tap
 * only scrolls, and the scrolling reports the choice. When a book is given, the service is asked
 * first whether month tickets are possible for it. A success of the form page is passed on by
 * closing this page with true too.
 */
import { type CSSProperties, useLayoutEffect, useRef, useState } from "react";
import { Button } from "#components/button/button.tsx";
import { ZqImage } from "#components/image/image.tsx";
import { Loaded } from "#components/page/loaded.tsx";
import { Page } from "#components/page/page.tsx";
import { Application } from "#core/application.ts";
import { withQuery } from "#packages/kt_foundation/url.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import css from "./redpacket_choose.module.css";
import { api, type BookOfPacket } from "./services/api.ts";
import { Kind, kinds } from "./services/kinds.ts";

/** The first step of sending a red packet: what others do for the book. Closes with true once one has been sent. */
export default function RedpacketChoose({ bookId, bookName }: BookOfPacket) {
  const context = usePageContext();
  // The page starts with this kind, so the button below has something to send on even before the
  // strip has loaded.
  const [ruleType, setRuleType] = useState<number>(Kind.collect);
  const goOn = async () => {
    const url = withQuery("/redpacket/send", { ruleType: String(ruleType), bookId, bookName });
    // Waits until the form page has closed. Only exactly true counts as sent; any other result
    // leaves this page open with its choice kept.
    const isSent = (await Application.router.navigateTo(context, url)) === true;
    if (isSent) context.close(true);
  };
  // Without a book there is nothing to ask, and all kinds are offered. With one, just an explicit
  // 0 takes the month tickets away, and the strip then gets the first kind alone. The same answer
  // is checked again before payment, since the book may be chosen later.
  const load = async () => !bookId || (await api.getRedpacketAlowInfo(bookId)).data.monthTicketEnable !== 0;
  return (
    <Page title="选择红包类型">
      <div className={css.page}>
        <Loaded load={async () => ({ hasMonthTickets: await load() })} isPublic isTimed>
          {({ hasMonthTickets }) => (
            <KindStrip kinds={hasMonthTickets ? kinds : kinds.slice(0, 1)} chosen={ruleType} onChoose={setRuleType} />
          )}
        </Loaded>
        <div className={css.bottom}>
          <Button mode="linear" size="lg" skin="primary" width="100%" text="下一步" onTap={goOn} />
        </div>
      </div>
    </Page>
  );
}

interface KindStripProps {
  /**
   * Must not be empty: the first kind is the fallback for title and tip.
   */
  kinds: typeof kinds;
  chosen: number;
  onChoose: (ruleType: number) => void;
}

/** The kinds side by side: the one in the middle is chosen. */
function KindStrip({ kinds, chosen, onChoose }: KindStripProps) {
  const strip = useRef<HTMLDivElement>(null);
  // -1 if the chosen kind isn't among those offered. Then no button is marked as pressed, and the
  // texts are those of the first kind.
  const place = kinds.findIndex(({ ruleType }) => ruleType === chosen);
  const { title, tip } = kinds[place] ?? kinds[0]!;
  // Runs on each scroll event and turns the position into a choice.
  const follow = () => {
    const { scrollLeft, firstElementChild, style } = strip.current!;
    // Counted in item widths, so the items must be equally wide with no gap between them. At 300
    // pixels each, a scrollLeft of 130 gives about 0.43.
    const now = scrollLeft / (firstElementChild as HTMLElement).offsetWidth;
    // Unrounded, so the styles can follow the finger between two items. It is set on the element
    // directly and needs no render.
    style.setProperty("--place", String(now));
    // Rounds to the nearest item, 0.43 to 0 and 0.6 to 1. The clamp keeps the index valid when the
    // strip is pulled beyond either end, where the position can be negative or too large.
    onChoose(kinds[Math.min(Math.max(Math.round(now), 0), kinds.length - 1)]!.ruleType);
  };
  // Doesn't choose by itself: the smooth scroll fires `follow`, which does.
  const goTo = (i: number) =>
    strip.current!.scrollTo({
      left: i * (strip.current!.firstElementChild as HTMLElement).offsetWidth,
      behavior: "smooth",
    });
  // On a phone that turns, Chromium snaps again only when it is asked where the strip is.
  useLayoutEffect(() => {
    // The value read is thrown away. The read itself makes the browser bring the layout up to
    // date, so this line isn't idle.
    const sizes = new ResizeObserver(() => strip.current!.scrollLeft);
    sizes.observe(strip.current!);
    return () => sizes.disconnect();
  }, []);
  return (
    <div className={css.kinds}>
      <div ref={strip} className={css.strip} onScroll={follow}>
        {kinds.map((kind, i) => (
          <button
            key={kind.ruleType}
            type="button"
            className={css.kind}
            style={{ "--i": i } as CSSProperties}
            aria-label={kind.title}
            aria-pressed={i === place}
            onClick={() => goTo(i)}
          >
            <ZqImage className={css.picture} src={kind.picture} />
            <ZqImage className={css.open} src="resources/imgs/redpacket_btn.png" />
          </button>
        ))}
      </div>
      <h2>{title}</h2>
      <p>{tip}</p>
    </div>
  );
}
