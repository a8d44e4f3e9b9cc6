/** No picture, when the reader has chosen none. */
export interface UploadedPictures {
  data: {
    /** Where everybody can load it. Its size may end the name: "…_1080x1440.jpg". */
    cosUrl: string;
    /** The file on this phone. */
    fileUrl: string;
  }[];
}

declare module "../contract.ts" {
  interface AppMethods {
    /** The community is open: the app answers with `notifyCommunityMessage`. */
    requestCommunityMessage(): void;
    /** What the reader has seen of that, and the newest post that they follow. */
    notifyCommunityMessage(data: {
      isReadReply: boolean;
      isReadFans: boolean;
      isReadLike: boolean;
      firstPostNum: number;
    }): void;
    /** Lets the reader choose so many pictures at most, and uploads them. Answers with `UploadedPictures` as JSON. */
    "community.upload.images"(data: { maxNum: number }): string;
    /** Offers to share a post. The key is for "post.delete", which the reader finds there too. */
    "share.invitation"(data: {
      postId: string;
      title: string;
      content: string;
      imageUrl: string;
      isOwn: string;
      isVideo: string;
      contextKey: string;
    }): void;
  }
  interface AppPaths {
    /** Saves the video of a post to the phone's album. */
    "/video/save/localAlbum"(query: { videoLocalPath: string }): void;
  }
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
