import { observable, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { Fragment, type ReactNode, useEffect } from "react";
import { ErrorBoundary } from "./error_boundary.tsx";

let count = 0;

/** Views over a navigator that are no routes: a toast is inserted, fades by itself and is taken away again. */
export class Overlay {
  readonly views = observable.map<number, ReactNode>([], { deep: false });

  /** Gives the function that takes the view away. One that can't be drawn goes by itself. */
  insert(view: ReactNode) {
    const id = ++count;
    const remove = () => void runInAction(() => this.views.delete(id));
    const fenced = <ErrorBoundary fallback={() => <Remover remove={remove} />}>{view}</ErrorBoundary>;
    runInAction(() => this.views.set(id, fenced));
    return remove;
  }
}

function Remover({ remove }: { remove: () => void }) {
  useEffect(remove, [remove]);
  return null;
}

export const OverlayView = observer(function OverlayView({ overlay }: { overlay: Overlay }) {
  return [...overlay.views].map(([id, view]) => <Fragment key={id}>{view}</Fragment>);
});
