declare module "../contract.ts" {
  interface AppPaths {
    /** A new reader has said what they like to read, or has passed over it. */
    "/preference/selected"(): void;
    "/preference/pass"(): void;
  }
}

export {};
