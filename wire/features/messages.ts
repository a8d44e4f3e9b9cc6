declare module "../contract.ts" {
  interface ModuleEvents {
    /** The reader has turned to what others like of theirs, or to what they have answered. */
    READ_LIKE_MESSAGES(): void;
    READ_COMMENT_MESSAGES(): void;
  }
}

export {};
