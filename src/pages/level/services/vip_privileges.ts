interface VipPrivileges {
  /** Coins to spend within twelve calendar months. */
  consumeBi: number;
  /** Coins for a thousand characters. */
  thousandFee: number;
  /** Coins that bring a monthly ticket, by reading and by tipping. */
  reserveTicket: number;
  rewardTicket: number;
  /** So many tickets are sure next month, after reading for so much in this one. */
  lowInsuranceTicket?: number;
  lowInsuranceNum?: number;
}

const level = (consumeBi: number, thousandFee: number, reserveTicket: number, lowInsuranceNum?: number) => ({
  consumeBi,
  thousandFee,
  reserveTicket,
  rewardTicket: 10_000,
  ...(lowInsuranceNum && { lowInsuranceTicket: 1000, lowInsuranceNum }),
});

/** What each VIP level takes and brings, from VIP0 to the top. */
export const vipPrivilegeTable: readonly VipPrivileges[] = [
  level(1, 5, 2500),
  level(1, 5, 2500),
  level(6000, 5, 2000),
  level(18_000, 5, 2000, 1),
  level(36_000, 5, 2000, 2),
  level(72_000, 4, 1500, 2),
  level(128_000, 4, 1500, 3),
  level(240_000, 3, 1000, 3),
  level(480_000, 3, 1000, 4),
  level(960_000, 3, 800, 4),
];
