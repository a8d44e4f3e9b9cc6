import type { PageContext } from "#toolkit/page_context.ts";
import { LoadingBody } from "./loading_body.tsx";

/** Blocks a page with a moving picture while an operation runs; at most one, and never beyond its time-out. */
export class Loading {
  /** Takes the shown one away. */
  static preLoading?: () => void;
  static timer?: ReturnType<typeof setTimeout>;

  /** Gives the function that ends just this one. `timeOut` is in seconds. */
  static show({ overlay }: PageContext, { timeOut = 10 } = {}) {
    Loading.hide();
    const remove = overlay.insert(<LoadingBody />);
    Loading.preLoading = remove;
    Loading.timer = setTimeout(Loading.hide, timeOut * 1000);
    return () => {
      if (Loading.preLoading === remove) Loading.hide();
    };
  }

  static hide() {
    clearTimeout(Loading.timer);
    Loading.preLoading?.();
    Loading.preLoading = undefined;
  }
}
