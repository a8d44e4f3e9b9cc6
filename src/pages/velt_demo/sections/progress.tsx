/*
 * Shows the node progress in its ways of being driven, by a fraction, by a current index or by
 * neither, and then the progress bar at its ends and near them. Two module-level presets hold the
 * look, and each sample spreads one of them before its own props.
 */
import { NodeProgress } from "#components/node_progress/node_progress.tsx";
import {
  NodeProgressDefaultNodeGray,
  NodeProgressDefaultNodePrimary,
} from "#components/node_progress/node_progress_node.tsx";
import { ProgressBar } from "#components/progress_bar/progress_bar.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { Sample } from "../components/sample.tsx";
import css from "./progress.module.css";

/**
 * Mixes 30% of the theme colour with transparency, so the pale tone follows the theme variable.
 */
const PALE = "color-mix(in srgb, var(--primary1) 30%, transparent)";
const flower = (color: string) => (
  <SvgIcon name="resources/icons/flower.svg" width="12px" height="12px" color={color} />
);
/**
 * Spread first in JSX, so a prop written later wins: the flower sample with lineWidth 20px
 * overrides the preset's 35px.
 */
const DOTS = {
  lineWidth: "35px",
  nodeSize: "5px",
  activeNode: <NodeProgressDefaultNodePrimary />,
  inactiveNode: <NodeProgressDefaultNodeGray />,
  activeColor: "var(--primary1)",
  inactiveColor: "var(--borderColor1)",
};
/**
 * The node size of 12px equals the width and height given to the flower icon; change them
 * together.
 */
const FLOWERS = {
  lineWidth: "35px",
  nodeSize: "12px",
  activeNode: flower("var(--primary1)"),
  inactiveNode: flower(PALE),
  activeColor: "var(--primary1)",
  inactiveColor: PALE,
};

/**
 * Five labels, LV0 to LV4, built once. The same elements serve as top and bottom titles, which
 * React allows because elements are immutable descriptions.
 */
const titles = [0, 1, 2, 3, 4].map((level) => (
  <span key={level} className={css.title}>
    LV{level}
  </span>
));
const above = { topTitles: titles };
const below = { bottomTitles: titles };

export default function Progress() {
  return (
    <>
      <Sample title="NodeProgress: progress 0.4, current 2, progress 0.65, nothing yet" isWide>
        <div className={css.ways}>
          <NodeProgress {...DOTS} {...above} progress={0.4} />
          <NodeProgress {...DOTS} {...below} current={2} />
          <NodeProgress {...DOTS} {...above} {...below} current={2} />
          <NodeProgress {...FLOWERS} {...above} {...below} current={2} />
          <NodeProgress {...FLOWERS} {...above} {...below} lineWidth="20px" progress={0.65} />
          <NodeProgress {...DOTS} {...above} />
        </div>
      </Sample>
      <Sample title="ProgressBar: 0, 0.05, 0.5, 0.95, 1">
        {[0, 0.05, 0.5, 0.95, 1].map((progress) => (
          <ProgressBar key={progress} progress={progress} text={progress === 1 ? "已满100红豆" : ""} />
        ))}
      </Sample>
    </>
  );
}
