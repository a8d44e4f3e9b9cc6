import { reaction } from "mobx";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useLatest } from "#core/store/latest.ts";
import { useLoginOffer } from "#core/user/reader.ts";
import { ZqLogger } from "#packages/zq_logger/zq_logger.ts";
import { usePageContext } from "#toolkit/page_context.ts";
import type { ScrollerLoad } from "./controller.ts";
import { useScrollerList } from "./list_state.ts";

interface RecordOptions<T> {
  /** All readers see the same: it stays for the next one. */
  isPublic?: boolean;
  /** After so many milliseconds it is loaded anew on return. Absent: always, or never what is public. */
  freshFor?: number | ((record: T) => number);
  /** It is the first content of its page, whose timing ends with it. */
  isTimed?: boolean;
  /** Hears why there is nothing to show, but for guests: they are offered the log-in. */
  onFailure?: (error: unknown) => void;
}

/**
 * One record of the reader's own, refetched when they come back to the page, be it from buying coins or on the next
 * day, and forgotten when they log out. `frame` is for its `Scroller`, as with lists; beside one it loads without:
 *
 *     const { frame, record } = useRecord(async () => (await api.getUserInfo()).data);
 *     return <Scroller {...frame}>{record && <Profile user={record} />}</Scroller>;
 *
 * A store may hold it: `useRecord(() => store.load())`.
 */
export function useRecord<T>(
  load: (request: ScrollerLoad) => Promise<T>,
  {
    isPublic = false,
    freshFor = isPublic ? Number.POSITIVE_INFINITY : 0,
    isTimed = false,
    onFailure,
  }: RecordOptions<T> = {},
) {
  const page = usePageContext();
  const latest = useLatest();
  const offersLogin = useLoginOffer();
  /** What has become of the newest load. */
  const result = useRef<{ record?: T; error?: unknown }>({});
  const [isOld, setOld] = useState(false);
  const loadedAt = useRef(0);
  const loadPage = async (request: ScrollerLoad) => {
    try {
      return { items: [await load(request)], isLast: true };
    } catch (error) {
      if (!request.signal.aborted) {
        result.current = { error };
        if (frame.isEmpty && !offersLogin()) onFailure?.(error);
      }
      throw error;
    }
  };
  const { frame, items } = useScrollerList(loadPage, {
    idOf: "none",
    isOwn: !isPublic,
    isTimed,
    onPage({ items: [record] }) {
      result.current = { record };
      loadedAt.current = Date.now();
      setOld(false);
    },
  });
  const { controller, onLoad } = frame;
  /**
   * Loads it anew, and leaves the reader where they are. Gives the record, or nothing once they have logged out; fails
   * as the load does.
   */
  const reload = async () => {
    result.current = {};
    if (controller.isInPage) await controller.requestRefresh({ needMove: false });
    else
      await latest.load(
        (signal) => onLoad({ pageIndex: 1, signal }),
        () => {},
      );
    if (result.current.error) throw result.current.error;
    return result.current.record;
  };
  const comeBack = useEffectEvent(() => {
    const [record] = items;
    const time = typeof freshFor === "number" ? freshFor : record ? freshFor(record) : 0;
    if (Date.now() - loadedAt.current < time) return;
    setOld(true);
    reload().catch((error) => ZqLogger.debug(`a record stays as it was: ${error}`));
  });
  const beginAlone = useEffectEvent(() => {
    if (controller.isInPage) return; // its frame has begun
    reload().catch((error) => ZqLogger.error(`a record could not be loaded: ${error}`));
  });
  useEffect(() => beginAlone(), []);
  useEffect(
    () =>
      reaction(
        () => page.isInSight,
        (isBack) => isBack && comeBack(),
      ),
    [page],
  );
  return {
    frame: { ...frame, enablePullUp: false },
    record: items[0],
    reload,
    /** The reader has been elsewhere, where it may have changed: until it is refetched nothing is paid by it. */
    isOld,
  };
}
