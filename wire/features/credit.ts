declare module "../contract.ts" {
  interface AppMethods {
    /**
     * Android: opens the contract by which readers pay later. It fails when none was made; with the code "-2" when that is not
     * known yet.
     */
    "credit.read.contract"(data: {
      /** The payment service with which it is made, as the module's own service names it. */
      channelId?: number;
      channelType?: number;
      /** What readers buy by it: so many coins at a price in yuan. */
      productId?: string;
      productType?: number;
      ktAmount?: number;
      amount?: string;
    }): void;
    /** Android: ends it. */
    "credit.read.contract.delete"(data: { contractCode: string; remark: string; channelType?: number }): void;
  }
}

export {};
