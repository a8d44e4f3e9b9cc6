import type { ReactNode } from "react";
import { Scroller, useScrollerList } from "#components/scroller/scroller.tsx";

interface LoadedProps<T> {
  /** Asks for what the place needs before it can show anything. */
  load: () => Promise<T>;
  /** It is the first content of its page, whose timing ends with it. */
  isTimed?: boolean;
  children: (value: T) => ReactNode;
}

/** A place that waits for one answer: until it is there, the reader sees that it loads, or can try again. */
export function Loaded<T>({ load, isTimed, children }: LoadedProps<T>) {
  const { frame, items } = useScrollerList(async () => ({ items: [await load()], isLast: true }), { isTimed });
  if (items.length) return children(items[0]!);
  return <Scroller {...frame} enablePullDown={false} enablePullUp={false} />;
}
