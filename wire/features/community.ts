declare module "../contract.ts" {
  interface ModuleMethods {
    /** What is new in the community. */
    notifyCommunityMessage(data: {
      replyCount?: number;
      fansCount?: number;
      likeCount?: number;
      firstPostNum?: number;
    }): boolean;
    /** Deletes a post and closes its page, by the key that came with it. */
    "post.delete"(data: { postId: string; contextKey: string }): boolean;
  }
}
