import type { ReactNode } from "react";
import { Scroller, type ScrollerLoad, useScrollerList } from "#components/scroller/scroller.tsx";

interface LoadedProps<T> {
  /** Asks for what the place needs before it can show anything. */
  load: (request: ScrollerLoad) => Promise<T>;
  /** It is the reader's own: for another one the place begins anew. */
  isOwn?: boolean;
  /** It is the first content of its page, whose timing ends with it. */
  isTimed?: boolean;
  children: (value: T) => ReactNode;
}

/** A place that waits for one answer: until it is there, the reader sees that it loads, or can try again. */
export function Loaded<T>({ load, isOwn, isTimed, children }: LoadedProps<T>) {
  const { frame, items } = useScrollerList(async (request) => ({ items: [await load(request)], isLast: true }), {
    isOwn,
    isTimed,
  });
  if (items.length) return children(items[0]!);
  return <Scroller {...frame} enablePullDown={false} enablePullUp={false} />;
}
