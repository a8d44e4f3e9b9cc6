import type { RedpacketConfig } from "./models.ts";

export interface Tip {
  text: string;
  isError: boolean;
}

/** What the fields of the form say: nothing before the reader has typed, and 0 for one that they have emptied. */
interface Form {
  amount?: number;
  count?: number;
}

const wrong = (text: string): Tip => ({ text, isError: true });

export function countTip({ count }: Form, { pieceMinCount, pieceMaxCount }: RedpacketConfig): Tip {
  const least = `红包个数最小为${pieceMinCount}`;
  if (count === undefined) return { text: least, isError: false };
  if (count < pieceMinCount) return wrong(least);
  if (count > pieceMaxCount) return wrong(`红包个数不超过${pieceMaxCount}个`);
  return { text: least, isError: false };
}

/** The whole sum is looked at once every share is large enough. */
export function amountTip({ amount, count }: Form, config: RedpacketConfig): Tip {
  const { pieceMinAmount, pieceMinCount, pieceMaxAmount } = config;
  const leastShare = `单个红包不低于${pieceMinAmount}墨柚币`;
  const least = pieceMinAmount * pieceMinCount;
  if (amount === undefined) return { text: leastShare, isError: false };
  if (count && Math.trunc(amount / count) < pieceMinAmount) return wrong(leastShare);
  if (amount < least) return wrong(`红包总金额不低于${least}墨柚币`);
  if (amount > pieceMaxAmount) return wrong(`红包总金额不高于${pieceMaxAmount}墨柚币`);
  return { text: leastShare, isError: false };
}

/** What the reader pays: cut to whole coins, as the service reckons too. */
export const withFee = (amount: number, ratio: number) => Math.trunc(amount * (1 + ratio));

export const feeText = (title: string, ratio: number) =>
  ratio ? `${title}手续费${Math.trunc(ratio * 100)}%` : "活动期间免手续费";

/** Digits alone, without zeros before them. */
export const digitsOf = (text: string) => text.replace(/\D/g, "").replace(/^0+/, "").slice(0, 12);
