import { whenReaderLeaves } from "#core/user/reader.ts";
import type { PageContext } from "#toolkit/page_context.ts";
import { LoadingBody } from "./loading_body.tsx";

interface LoadingOptions {
  /** In seconds. Absent: as long as the request takes, or 10 where there is none. */
  timeOut?: number;
}

/** The loading overlay: blocks a page while something runs. It never outlasts its time-out, its page or its reader. */
export class Loading {
  /** Takes the shown one away. */
  static preLoading?: () => void;
  static timer?: ReturnType<typeof setTimeout>;

  /** Covers the page while a request runs, and gives what that gives: the cover ends with it. */
  static async during<T>(context: PageContext, request: Promise<T>, { timeOut = Infinity }: LoadingOptions = {}) {
    const hide = Loading.show(context, { timeOut });
    try {
      return await request;
    } finally {
      hide();
    }
  }

  /** Gives the function that ends just this one. For a request there is `during`. */
  static show(context: PageContext, { timeOut = 10 }: LoadingOptions = {}) {
    Loading.hide();
    if (context.isGone) return () => {};
    const uncover = context.overlay.insert(<LoadingBody />);
    const unfollow = whenReaderLeaves(() => hide());
    const remove = () => {
      unfollow();
      uncover();
    };
    const hide = () => {
      if (Loading.preLoading === remove) Loading.hide();
    };
    Loading.preLoading = remove;
    if (timeOut < Infinity) Loading.timer = setTimeout(hide, timeOut * 1000);
    void context.route.gone.then(hide);
    return hide;
  }

  static hide() {
    clearTimeout(Loading.timer);
    Loading.preLoading?.();
    Loading.preLoading = undefined;
  }
}
