import type { Balance } from "../services/account_api.ts";

const DAY = 86_400_000;
const IPHONES = "iOS端";
const OTHERS = "其他端";

/** What the reader has bought and been given, where the two platforms are told apart by platform. */
export function platformRows({ balance, iOS, worthBalance, freeBalance, worthBalanceIAP, freeBalanceIAP }: Balance) {
  if (!balance) return [];
  const rows = iOS ? [{ label: IPHONES, worth: worthBalanceIAP, free: freeBalanceIAP }] : [];
  if (!iOS || worthBalance || freeBalance)
    rows.push({ label: iOS ? OTHERS : "", worth: worthBalance, free: freeBalance });
  return rows;
}

/** The given coins that expire, and when. */
export function expiryRows(balance: Balance, now: number) {
  if (!balance.balance) return [];
  const { expiredAmount, expiredDate, expiredIsIOS, iOS, expiredAmountAndroid, expiredDateAndroid } = balance;
  const when = (date: number) => (now && date > now ? `${Math.floor((date - now) / DAY)}天后过期` : "即将过期");
  const rows = expiredAmount
    ? [{ label: expiredIsIOS ? IPHONES : "", amount: expiredAmount, when: when(expiredDate) }]
    : [];
  if (iOS && expiredAmountAndroid)
    rows.push({
      label: rows.length ? `，${OTHERS}` : OTHERS,
      amount: expiredAmountAndroid,
      when: when(expiredDateAndroid),
    });
  return rows;
}
