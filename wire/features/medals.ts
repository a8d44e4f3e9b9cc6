declare module "../contract.ts" {
  interface AppPaths {
    /** Offers to share a medal. `time`: when the reader has received it, or nothing. */
    "/share/shareMedal"(query: {
      title: string;
      desc: string;
      url: string;
      time: string;
      imageUrl: string;
      medalName: string;
      headImage: string;
      nickName: string;
    }): void;
  }
}
