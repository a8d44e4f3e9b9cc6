import { NodeProgress } from "#components/node_progress/node_progress.tsx";
import {
  NodeProgressDefaultNodeGray,
  NodeProgressDefaultNodePrimary,
} from "#components/node_progress/node_progress_node.tsx";
import { ProgressBar } from "#components/progress_bar/progress_bar.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Sample } from "../components/sample.tsx";

const LEVELS = ["LV0", "LV1", "LV2", "LV3", "LV4"].map((level) => <small key={level}>{level}</small>);

export default function Progress() {
  const look = {
    lineWidth: ppx(35),
    nodeSize: ppx(5),
    activeNode: <NodeProgressDefaultNodePrimary />,
    inactiveNode: <NodeProgressDefaultNodeGray />,
    activeColor: "var(--primary1)",
    inactiveColor: "var(--borderColor1)",
  };
  return (
    <>
      <Sample title="ProgressBar: 0, 0.05, 0.5, 0.95, 1">
        {[0, 0.05, 0.5, 0.95, 1].map((progress) => (
          <ProgressBar key={progress} progress={progress} text={progress === 1 ? "已满100红豆" : ""} />
        ))}
      </Sample>
      <Sample title="NodeProgress: progress 0.4, current 2, current 0">
        <NodeProgress {...look} progress={0.4} bottomTitles={LEVELS} />
        <NodeProgress {...look} current={2} topTitles={LEVELS.slice(0, 3)} bottomTitles={LEVELS} />
        <NodeProgress {...look} topTitles={LEVELS} />
      </Sample>
    </>
  );
}
