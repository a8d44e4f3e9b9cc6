/*
 * Shows one rank of characters as two lists, week and year, and a bar with the button that
 * switches between them. Both lists stay mounted and one is hidden, so loaded rows survive a
 * switch. They share the outer scroll frame: a tap notes where the frame stands and changes
 * `shown`, then a layout effect scrolls to the place of the list that appears.
 */
import { observer } from "mobx-react-lite";
import { type RefObject, useLayoutEffect, useRef, useState } from "react";
import { purse } from "#components/red_beans/purse.ts";
import { CurrentScrollHost, type ScrollHost, useScrollHost } from "#components/scroller/scroll_host.ts";
import { LazyList, Scroller, useScrollerList } from "#components/scroller/scroller.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import type { Above } from "#core/store/above.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { api } from "../../services/api.ts";
import { RoleRankCell } from "./role_rank_cell.tsx";
import css from "./role_rank_list.module.css";

/** As the service numbers them. */
const PERIODS = [
  { timeType: 1, title: "周榜" },
  { timeType: 2, title: "年度总榜" },
] as const;

interface RoleRankListViewProps {
  /** 1: male leads, 2: female leads, 3: the others. */
  rankType: number;
  /** "1": begins with the week, else with the year. */
  timeType: string;
  isGuest: boolean;
  above: Above;
}

/** One rank of characters, of the week and of the year. */
export function RoleRankListView({ rankType, timeType, isGuest, above }: RoleRankListViewProps) {
  const [shown, setShown] = useState(timeType === "1" ? 0 : 1);
  const bar = useRef<HTMLDivElement>(null);
  const host = useHostUnder(bar);
  const keepPlace = usePlaces(host, bar, shown);
  return (
    <>
      <div ref={bar} className={css.bar}>
        <RedBeans isGuest={isGuest} />
        <Reportable data={new ReportableData({ element: "journal", elementType: "timetype" })}>
          {(node) => (
            <button
              type="button"
              onClick={() => {
                keepPlace();
                setShown(1 - shown);
                // `shown` is still the old index in this closure, so `1 - shown` names the period
                // switched to.
                node.child(new ReportableData({ elementId: PERIODS[1 - shown]!.title })).reportTap();
              }}
            >
              <span className={shown === 0 ? css.chosen : undefined}>{PERIODS[0].title}</span>/
              <span className={shown === 1 ? css.chosen : undefined}>{PERIODS[1].title}</span>
            </button>
          )}
        </Reportable>
      </div>
      <CurrentScrollHost value={host}>
        {PERIODS.map(({ timeType }, i) => (
          <div key={timeType} className={css.list} hidden={i !== shown}>
            <RoleRankSubListView type={rankType} timeType={timeType} isShown={i === shown} above={above} />
          </div>
        ))}
      </CurrentScrollHost>
    </>
  );
}

/** What scrolls the tab, for lists that begin below one more bar. */
function useHostUnder(bar: RefObject<HTMLElement | null>) {
  const outer = useScrollHost()!;
  // Made once, so that the context and the effect on `host` see one stable object.
  const [host] = useState<ScrollHost>(() => ({
    element: outer.element,
    // Read anew at each use, because the bar adds 0 until it is mounted.
    get pinned() {
      return outer.pinned + (bar.current?.offsetHeight ?? 0);
    },
  }));
  return host;
}

/** Both lists scroll in one frame, and each has its own place there. Gives what notes the place of the one that goes. */
function usePlaces(host: ScrollHost, bar: RefObject<HTMLElement | null>, shown: number) {
  const places = useRef([0, 0]);
  /** How far the frame scrolls until its header is gone, and only then the lists. */
  const headerHeight = useRef(0);
  const wasAt = useRef<number>(undefined);
  useLayoutEffect(() => {
    // Nothing is noted before the first tap, so mounting leaves the frame where it is.
    if (wasAt.current === undefined) return;
    const place = places.current[shown]!;
    // Up to the header's height the position is shared, beyond it each list has its own. With a
    // header of 200, a list left at 700 returns to 700. One never scrolled begins at 200 when
    // reached from 900, and stays at 50 when reached from 50.
    const isOwn = place > headerHeight.current;
    host.element.current!.scrollTop = isOwn ? place : Math.min(wasAt.current, headerHeight.current);
  }, [shown, host]);
  return () => {
    const scroller = host.element.current!;
    const { scrollTop } = scroller;
    const listTop = bar.current!.parentElement!.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
    // The scroll position at which the bar meets what is pinned above it. Scrolled 150, with the
    // top at 94 and 44 pinned above the bar: 150 + 94 - 44 = 200. The bar's own height is taken
    // out of `host.pinned`, which includes it.
    headerHeight.current = scrollTop + listTop - (host.pinned - bar.current!.offsetHeight);
    places.current[shown] = scrollTop;
    wasAt.current = scrollTop;
  };
}

/**
 * A dash stands until the count is known, so that an unknown count doesn't read as zero.
 */
const RedBeans = observer(({ isGuest }: { isGuest: boolean }) => (
  <span>
    剩余：
    <span className={purse.isKnown && !purse.count ? css.none : undefined}>{purse.isKnown ? purse.count : "-"}</span>
    颗红豆{isGuest && "(可送礼物)"}
  </span>
));

interface RoleRankSubListViewProps extends Pick<RoleRankListViewProps, "above"> {
  type: number;
  timeType: number;
  isShown: boolean;
}

/**
 * Pulls are enabled just for the list on show, as both sit in one frame. The rank is the row's
 * index plus one, so `items` must keep the service's order.
 */
function RoleRankSubListView({ type, timeType, isShown, above }: RoleRankSubListViewProps) {
  const { frame, items } = useScrollerList(({ pageIndex }) => above.rows(api.getRankList(type, timeType, pageIndex)), {
    isTimed: isShown,
    idOf: (role) => role.roleId,
  });
  return (
    <Scroller {...frame} enablePullDown={isShown} enablePullUp={isShown}>
      <LazyList items={items} itemSize={108}>
        {(role, i) => <RoleRankCell key={role.roleId} rank={i + 1} role={role} />}
      </LazyList>
    </Scroller>
  );
}
