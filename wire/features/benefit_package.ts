declare module "../contract.ts" {
  interface AppMethods {
    /** Fetches the day's coins of the package. Whether there were any. */
    "member.benefit.receive"(data: object): boolean;
    /** What the app's store sells of the package: products, each with its `productId`. */
    "member.benefit.conflist"(): object[];
    /** Takes the payment for a month, for one of these products. Fails when it is not paid. */
    "member.benefit.monthpay"(product: object): void;
    /** The same, and signs the contract that renews it. */
    "member.benefit.monthpay.contract"(product: object): void;
    "member.benefit.contract.delete"(data: { contractCode: string }): void;
    /** Whether the phone's calendar has such an entry between two times. Fails where the app may not look. */
    "calendar.exist"(data: { location: string; title: string; beginTime: number; endTime: number }): boolean;
    /** Takes such entries out again. */
    "calendar.remove"(data: { location: string; title: string; beginTime: number; endTime: number }): void;
    /** `url`: where the entry leads. */
    "calendar.add"(data: { title: string; location: string; url: string; time: number }): void;
  }
}

export {};
