import { observer } from "mobx-react-lite";
import { createContext, type ReactNode, use, useLayoutEffect, useState } from "react";
import { VisibilityWrapper } from "#packages/visibility_wrapper/visibility_wrapper.tsx";
import { loggingController, type ReportableController } from "./controller.ts";
import { type BaseReportableData, ReportableNode } from "./reportable_node.ts";

const CurrentNode = createContext<ReportableNode | undefined>(undefined);

/** The node of the nearest `Reportable` above. */
export const useReportable = () => use(CurrentNode);

interface ReportableProps {
  data?: BaseReportableData;
  /** Reports the exposure each time the content comes into sight. */
  isVisibleReporter?: boolean;
  /** Takes the place of the node's own `reportVisible`. */
  onReportVisible?(node: ReportableNode): void;
  /** For this node and those below; by default the one of the node above. */
  controller?: ReportableController;
  /** The content, or what makes it from the node, so that it can report taps itself. */
  children: ReactNode | ((node: ReportableNode) => ReactNode);
}

/** What a component makes of the node it draws here, out of its own `observer`: what it reads is followed here too. */
const Made = observer(({ node, make }: { node: ReportableNode; make: (node: ReportableNode) => ReactNode }) =>
  make(node),
);

/** Gives its content analytics data, which taps and exposures below report together with all data above. It adds no element. */
export function Reportable(props: ReportableProps) {
  const { data, isVisibleReporter = false, onReportVisible, children } = props;
  const parent = useReportable();
  const controller = props.controller ?? parent?.controller ?? loggingController;
  const [node] = useState(() => new ReportableNode(parent, controller, data));
  useLayoutEffect(() => {
    Object.assign(node, { parent, controller, data });
  });

  const content = typeof children === "function" ? <Made node={node} make={children} /> : children;
  return (
    <CurrentNode value={node}>
      {isVisibleReporter ? (
        <VisibilityWrapper
          visibleFraction={controller.visibleFraction}
          onVisible={() => (onReportVisible ? onReportVisible(node) : node.reportVisible())}
        >
          {content}
        </VisibilityWrapper>
      ) : (
        content
      )}
    </CurrentNode>
  );
}
