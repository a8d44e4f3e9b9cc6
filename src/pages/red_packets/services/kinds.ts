/** What readers do for the book before they can take their share. */
export const Kind = { monthTicket: 1, collect: 4 } as const;

interface Look {
  ruleType: number;
  picture: string;
  title: string;
  /** In rows and tags. */
  label: string;
  tip: string;
  /** On the button that grabs. */
  condition: string;
  /** What the reader has done for the book, once they have a share. */
  done: string;
}

export const kinds: readonly Look[] = [
  {
    ruleType: Kind.collect,
    picture: "resources/imgs/redpacket_collect.png",
    title: "收藏红包",
    label: "收藏",
    tip: "收藏作品即可领取",
    condition: "收藏作品",
    done: "已收藏作品",
  },
  {
    ruleType: Kind.monthTicket,
    picture: "resources/imgs/redpacket_month_ticket.png",
    title: "月票红包",
    label: "月票",
    tip: "投1张月票即可领取",
    condition: "投1月票",
    done: "已为作品投出1张月票",
  },
];

/** Nothing for a kind that does not exist. */
export const kindOf = (ruleType: number | undefined) => kinds.find((kind) => kind.ruleType === ruleType);

/** The kind as reports name it. */
export const reportedKind = (ruleType: number | undefined) =>
  ruleType === Kind.monthTicket ? "monthticket" : "collected";
