import { ppx, type Size } from "#packages/kt_ui/units.ts";
import css from "./progress_bar.module.css";

interface ProgressBarProps {
  text: string;
  /** The fraction reached. */
  progress: number;
  width?: Size;
  height?: Size;
}

/** A little progress is always to be seen, and almost done never looks done. */
function shownFraction(progress: number) {
  if (progress <= 0) return 0;
  return progress >= 1 ? 1 : Math.min(Math.max(progress, 0.2), 0.8);
}

export function ProgressBar({ text, progress, width = ppx(84), height = ppx(14) }: ProgressBarProps) {
  return (
    <span className={text ? `${css.bar} ${css.worded}` : css.bar} style={{ width, height }}>
      <span className={css.fill} style={{ width: `${shownFraction(progress) * 100}%` }} />
      {text && <span className={css.text}>{text}</span>}
    </span>
  );
}
