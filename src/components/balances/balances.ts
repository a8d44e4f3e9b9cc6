/** Coins bought on iPhones are counted apart from all others. */
export interface Balances {
  iosWorthBalance: number;
  worthBalance: number;
}

/** Whether the reader can pay this. One of the balances alone must suffice: a purchase never takes from both. */
export const canPay = ({ iosWorthBalance, worthBalance }: Balances, price: number) =>
  iosWorthBalance >= price || worthBalance >= price;
