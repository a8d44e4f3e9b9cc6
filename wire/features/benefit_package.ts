/** A month of the coin package, as the app's store sells it. It may hold more, such as its price: it comes back as it was. */
export interface PackageProduct {
  /** By this id the service names what it offers. */
  productId: string;
}

declare module "../contract.ts" {
  interface AppMethods {
    /** Fetches the day's coins of the package. Whether there were any. */
    "member.benefit.receive"(data: Nothing): boolean;
    /** What the app's store sells of the package. */
    "member.benefit.conflist"(): PackageProduct[];
    /** Takes the payment for a month, for one of these products. Fails when it is not paid. */
    "member.benefit.monthpay"(product: PackageProduct): void;
    /** The same, and signs the contract that renews it. */
    "member.benefit.monthpay.contract"(product: PackageProduct): void;
    "member.benefit.contract.delete"(data: { contractCode: string }): void;
    /** Whether the phone's calendar has such an entry between two times. Fails where the app may not look. */
    "calendar.exist"(data: { location: string; title: string; beginTime: number; endTime: number }): boolean;
    /** Takes such entries out again. */
    "calendar.remove"(data: { location: string; title: string; beginTime: number; endTime: number }): void;
    /** `url`: where the entry leads. */
    "calendar.add"(data: { title: string; location: string; url: string; time: number }): void;
  }
}
