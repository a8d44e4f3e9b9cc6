import { Button } from "#components/button/button.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import css from "./unlike.module.css";

interface NegativeFeedbackProps {
  onNotInterested: () => void;
  onAlreadyRead: () => void;
}

/** Asks why a book should not be recommended. */
export const CommendNegativeFeedbackWidegt = ({ onNotInterested, onAlreadyRead }: NegativeFeedbackProps) => (
  <div className={css.panel}>
    <p>选择后将减少类似推荐</p>
    <div className={css.reasons}>
      <Button size="sm" skin="primary" width={ppx(72)} text="不感兴趣" onTap={onNotInterested} />
      <Button size="sm" skin="primary" width={ppx(72)} text="我已读过" onTap={onAlreadyRead} />
    </div>
  </div>
);
