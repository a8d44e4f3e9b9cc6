/** A length of the membership, as the app's store sells it. It may hold more: it comes back as it was when readers buy it. */
export interface MembershipProduct {
  /** By this id the service names what it offers: an offer that the store doesn't sell has no price. */
  productId: string;
  /** The price in yuan, such as "18.0". */
  amount: string;
  days?: number;
  months?: number;
}

declare module "../contract.ts" {
  interface AppPaths {
    /** What the app's store sells. */
    "/member/product/conflist"(query: { productType: "3000" }): MembershipProduct[];
    /** Takes the payment for one period. `productInfo`: the `MembershipProduct` as JSON. Fails when it is not paid. */
    "/member/month/recharge"(query: { productInfo: string }): void;
    /**
     * The same, and signs the contract that renews it. For owners of an older card the product also holds `freeAmount`:
     * so many days they get for what is left of that.
     */
    "/member/contract/month/recharge"(query: { productInfo: string }): void;
    "/member/contract/delete"(query: { contractCode: string }): void;
    /** Android: where the app was distributed. */
    "/app/channel"(): { channel: string };
  }
  interface AppMethods {
    /** iPhones: there is a payment for which the reader has got nothing yet. */
    "member.benefit.hasLostOrders"(data: Nothing): boolean;
    /** iPhones: has such payments sent again, and says whether that has helped. */
    "member.benefit.retryLostOrders"(data: Nothing): boolean;
  }
  interface ModuleEvents {
    /** A reader has left the card that offers the membership over the app's reader. */
    closeMemberShipDialog(): void;
  }
}
