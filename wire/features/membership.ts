declare module "../contract.ts" {
  interface AppPaths {
    /** What the app's store sells: a list of products, each with its `productId` and its price in yuan as a text. */
    "/member/product/conflist"(query: { productType: "3000" }): object[];
    /** Takes the payment for one period. `productInfo`: the store's own product as JSON. Fails when it is not paid. */
    "/member/month/recharge"(query: { productInfo: string }): void;
    /** The same, and signs the contract that renews it. */
    "/member/contract/month/recharge"(query: { productInfo: string }): void;
    "/member/contract/delete"(query: { contractCode: string }): void;
    /** Android: where the app was distributed. */
    "/app/channel"(): { channel: string };
  }
  interface AppMethods {
    /** iPhones: there is a payment for which the reader has got nothing yet. */
    "member.benefit.hasLostOrders"(data: object): boolean;
    /** iPhones: has such payments sent again, and says whether that has helped. */
    "member.benefit.retryLostOrders"(data: object): boolean;
  }
  interface ModuleEvents {
    /** A reader has left the card that offers the membership over the app's reader. */
    closeMemberShipDialog(): void;
  }
}

export {};
