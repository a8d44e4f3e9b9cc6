import { ProgressBar } from "#components/progress_bar/progress_bar.tsx";
import { ppx } from "#packages/kt_ui/units.ts";

/** Coins spent, of those that a level takes. */
export const SpendBar = ({ amount, consumeBi }: { amount: number; consumeBi: number }) => (
  <ProgressBar text={`${amount}/${consumeBi}`} progress={amount / consumeBi} width={ppx(80)} height={ppx(12)} />
);
