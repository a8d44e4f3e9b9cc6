import { Fragment, type FragmentInstance, type ReactNode, useEffect, useEffectEvent, useRef } from "react";
import type {} from "react-dom"; // what a fragment ref can do
import { ElementWatch } from "./element_watch.ts";
import { followLifecycle, Sight, type SightOptions } from "./sight.ts";

interface VisibilityWrapperProps extends SightOptions {
  children: ReactNode;
}

/**
 * Tells when its content comes into the reader's sight and goes out of it: by scrolling, under another page (not under
 * a dialog or sheet) or with the whole app. It adds no element: the outermost elements of the content are measured, so
 * they need a size of their own.
 */
export function VisibilityWrapper({ children, ...options }: VisibilityWrapperProps) {
  const fragment = useRef<FragmentInstance>(null);
  const current = useEffectEvent(() => options);
  useEffect(() => {
    const content = fragment.current!;
    const sight = new Sight(() => current());
    const watch = new ElementWatch(sight);
    const observer = watch as unknown as IntersectionObserver; // React calls only `observe` and `unobserve`
    const unfollow = followLifecycle(sight);
    content.observeUsing(observer);
    return () => {
      watch.end();
      content.unobserveUsing(observer);
      unfollow();
    };
  }, []);
  return <Fragment ref={fragment}>{children}</Fragment>;
}
