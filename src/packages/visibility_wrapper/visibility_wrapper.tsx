import {
  Fragment,
  type FragmentInstance,
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useRef,
} from "react";
import type {} from "react-dom"; // brings the types of fragment refs
import { ElementWatch } from "./element_watch.ts";
import { followLifecycle, Sight, type SightOptions } from "./sight.ts";

/** Tells when an element comes into the reader's sight and goes out of it, or nothing without options. */
export function useVisibility(view: RefObject<Element | FragmentInstance | null>, options?: SightOptions) {
  const current = useEffectEvent(() => options ?? {});
  const isWatched = !!options;
  useEffect(() => {
    if (!isWatched) return;
    const content = view.current!;
    const sight = new Sight(() => current());
    const watch = new ElementWatch(sight);
    const observer = watch as unknown as IntersectionObserver; // React calls only `observe` and `unobserve`
    const unfollow = followLifecycle(sight);
    if (content instanceof Element) watch.observe(content);
    else content.observeUsing(observer);
    return () => {
      watch.end();
      if (content instanceof Element) watch.unobserve(content);
      else content.unobserveUsing(observer);
      unfollow();
    };
  }, [view, isWatched]);
}

interface VisibilityWrapperProps extends SightOptions {
  children: ReactNode;
}

/**
 * Tells when its content becomes visible and when it no longer is, for impressions and for what moves by itself: by
 * scrolling, under another page (not under a dialog or sheet) or with the whole app. It adds no element: the outermost
 * elements of the content are measured, so they need a size of their own.
 */
export function VisibilityWrapper({ children, ...options }: VisibilityWrapperProps) {
  const fragment = useRef<FragmentInstance>(null);
  useVisibility(fragment, options);
  return <Fragment ref={fragment}>{children}</Fragment>;
}
