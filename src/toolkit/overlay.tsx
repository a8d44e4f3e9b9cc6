import { observable, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { Fragment, type ReactNode } from "react";

let count = 0;

/** Views over a navigator that are no routes: a toast is inserted, fades by itself and is taken away again. */
export class Overlay {
  readonly views = observable.map<number, ReactNode>([], { deep: false });

  /** Gives the function that takes the view away. */
  insert(view: ReactNode) {
    const id = ++count;
    runInAction(() => this.views.set(id, view));
    return () => void runInAction(() => this.views.delete(id));
  }
}

export const OverlayView = observer(function OverlayView({ overlay }: { overlay: Overlay }) {
  return [...overlay.views].map(([id, view]) => <Fragment key={id}>{view}</Fragment>);
});
