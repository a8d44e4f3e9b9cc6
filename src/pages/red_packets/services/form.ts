import type { RedpacketConfig } from "./models.ts";

export interface Tip {
  text: string;
  isError: boolean;
}

/** What the number fields say: nothing before the reader has typed, and 0 for one that they have emptied. */
export interface Numbers {
  amount?: number;
  count?: number;
  /** By so many shares goes the line under the amount. */
  shares?: number;
}

export const withAmount = ({ count }: Numbers, amount: number): Numbers => ({ amount, count, shares: count });
/** While there is no amount the line under it stays as it is. */
export const withCount = ({ amount, shares }: Numbers, count: number): Numbers => ({
  amount,
  count,
  shares: amount ? count : shares,
});

const wrong = (text: string): Tip => ({ text, isError: true });

export function countTip({ count }: Numbers, { pieceMinCount, pieceMaxCount }: RedpacketConfig): Tip {
  const least = `红包个数最小为${pieceMinCount}`;
  if (count === undefined) return { text: least, isError: false };
  if (count < pieceMinCount) return wrong(least);
  if (count > pieceMaxCount) return wrong(`红包个数不超过${pieceMaxCount}个`);
  return { text: least, isError: false };
}

/** The whole sum is looked at once every share is large enough. */
export function amountTip({ amount, shares }: Numbers, config: RedpacketConfig): Tip {
  const { pieceMinAmount, pieceMinCount, pieceMaxAmount } = config;
  const leastShare = `单个红包不低于${pieceMinAmount}墨柚币`;
  const least = pieceMinAmount * pieceMinCount;
  if (amount === undefined) return { text: leastShare, isError: false };
  if (shares && Math.trunc(amount / shares) < pieceMinAmount) return wrong(leastShare);
  if (amount < least) return wrong(`红包总金额不低于${least}墨柚币`);
  if (amount > pieceMaxAmount) return wrong(`红包总金额不高于${pieceMaxAmount}墨柚币`);
  return { text: leastShare, isError: false };
}

/** Whether a red packet can be made of it. */
export const isComplete = (numbers: Numbers, config: RedpacketConfig) =>
  !!numbers.amount && !!numbers.count && !amountTip(numbers, config).isError && !countTip(numbers, config).isError;

/** What the reader pays: cut to whole coins, as the service reckons too. */
export const withFee = (amount: number, ratio: number) => Math.trunc(amount * (1 + ratio));

export const feeText = (title: string, ratio: number) =>
  ratio ? `${title}手续费${Math.trunc(ratio * 100)}%` : "活动期间免手续费";

const MOST_DIGITS = 12;

/** Digits alone, without zeros before them. What is typed into a full field changes nothing. */
export function digitsOf(typed: string, before = "") {
  const digits = typed.replace(/\D/g, "").replace(/^0+/, "");
  return digits.length > MOST_DIGITS && before.length === MOST_DIGITS ? before : digits.slice(0, MOST_DIGITS);
}
