import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { useScrollerConfiguration } from "./configuration.ts";
import type { EmptyStatus } from "./controller.ts";
import { useFrame } from "./frame.ts";

interface EmptyIndicatorBuilderProps {
  builder: (status: EmptyStatus) => ReactNode;
}

/** Stands in for an empty list and decides for every status what that is. */
export const EmptyIndicatorBuilder = observer(function EmptyIndicatorBuilder({ builder }: EmptyIndicatorBuilderProps) {
  return builder(useFrame().controller.emptyStatus);
});

/** `completedChild` shows once it is sure that the list is empty. */
export function CoreScrollerEmpty({ completedChild }: { completedChild?: ReactNode }) {
  const configuration = useScrollerConfiguration();
  return (
    <EmptyIndicatorBuilder
      builder={(status) => (status === "completed" && completedChild) || configuration?.emptyBuilder(status)}
    />
  );
}
