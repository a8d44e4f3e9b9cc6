import { Children, type ReactNode } from "react";

interface ScrollerMultiChildProps {
  children: ReactNode;
  /** Takes the place of the last part. */
  empty?: ReactNode;
}

/** Several parts that scroll together. While the list is empty, the last one makes way for the empty view. */
export function ScrollerMultiChild({ children, empty }: ScrollerMultiChildProps) {
  const parts = Children.toArray(children);
  return (
    <>
      <div>{parts.slice(0, -1)}</div>
      {empty ?? parts.at(-1)}
    </>
  );
}
