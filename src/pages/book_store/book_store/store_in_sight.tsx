import { createContext, type ReactNode, use, useEffect, useState } from "react";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { Controller } from "./controller.ts";

const CurrentController = createContext<Controller | null>(null);

/** The store in which a tab lies. */
export const useStoreController = () => use(CurrentController)!;

/** Gives a store a controller, which counts while the store is in sight. */
export function StoreInSight({ children }: { children: ReactNode }) {
  const [controller] = useState(() => new Controller());
  useEffect(() => controller.disappear, [controller]);
  return (
    <CurrentController value={controller}>
      <VisibilityWrapper onVisible={controller.appear} onInvisible={controller.disappear}>
        {children}
      </VisibilityWrapper>
    </CurrentController>
  );
}
