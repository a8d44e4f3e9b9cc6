import type { ReactNode } from "react";
import { Scroller, type ScrollerLoad, useRecord } from "#components/scroller/scroller.tsx";

interface LoadedProps<T> extends NonNullable<Parameters<typeof useRecord>[1]> {
  /** Asks for what the place needs before it can show anything. */
  load: (request: ScrollerLoad) => Promise<T>;
  children: (value: T) => ReactNode;
}

/** A place that waits for one record: until it is there, the reader sees that it loads, or can try again. */
export function Loaded<T>({ load, children, ...options }: LoadedProps<T>) {
  const { frame, record } = useRecord(load, options);
  if (!frame.isEmpty) return children(record as T);
  return <Scroller {...frame} enablePullDown={false} />;
}
