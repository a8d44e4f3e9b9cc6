import type { ReactNode } from "react";
import type { Size } from "#packages/kt_ui/units.ts";
import css from "./node_progress.module.css";

/** How far the reader has come: a fraction of the whole way, or the index of the last node reached. */
interface Position {
  progress?: number;
  current?: number;
}

interface NodeProgressProps extends Position {
  lineWidth: Size;
  /** The room kept for a node. */
  nodeSize: Size;
  activeNode: ReactNode;
  inactiveNode: ReactNode;
  activeColor: string;
  inactiveColor: string;
  topTitles?: readonly ReactNode[];
  bottomTitles?: readonly ReactNode[];
}

const GAP = "4px";

/** What is reached of a way of `lines` lines between nodes: the nodes up to an index, and a share of each line. */
export function reach({ progress = 0, current = 0 }: Position, lines: number) {
  if (progress <= 0) {
    return { lastNode: current > 0 ? current : -1, share: (line: number) => (line < current ? 1 : 0) };
  }
  const way = lines * progress;
  return { lastNode: Math.trunc(way), share: (line: number) => Math.min(Math.max(way - line, 0), 1) };
}

/** Milestones joined by lines. Each title belongs to the node of its place. */
export function NodeProgress({ topTitles = [], bottomTitles = [], lineWidth, nodeSize, ...props }: NodeProgressProps) {
  const { activeNode, inactiveNode, activeColor, inactiveColor } = props;
  const count = Math.max(topTitles.length, bottomTitles.length);
  const { lastNode, share } = reach(props, count - 1);
  const lineStyle = (line: number) => {
    const end = `${share(line) * 100}%`;
    return {
      width: lineWidth,
      left: `calc(50% + ${GAP} + ${nodeSize} / 2)`,
      background: `linear-gradient(to right, ${activeColor} ${end}, ${inactiveColor} ${end})`,
    };
  };
  return (
    <div className={css.progress} style={{ gridAutoColumns: `calc(${lineWidth} + 2 * ${GAP} + ${nodeSize})` }}>
      {Array.from({ length: count }, (_, i) => (
        <div key={i} className={css.item}>
          <div>{topTitles[i]}</div>
          <div className={css.node}>
            {i <= lastNode ? activeNode : inactiveNode}
            {i < count - 1 && <span className={css.line} style={lineStyle(i)} />}
          </div>
          <div>{bottomTitles[i]}</div>
        </div>
      ))}
    </div>
  );
}
