declare module "../contract.ts" {
  interface AppPaths {
    /** Lets the reader move a slider, so that no program takes red packets. Fails when they close it. */
    "/redpacket/sliderVarify"(query: { captchaAId: string; captchaURL: string }): { ticket: string; randstr: string };
  }
}

export {};
