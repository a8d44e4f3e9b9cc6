import { action, makeObservable, observable } from "mobx";
import { int, model } from "#core/model/decode.ts";

class MessageCounts extends model({ replyCount: int, fansCount: int, likeCount: int, firstPostNum: int }) {}

/** What is new for the reader in the community, as the host counts it. */
class MessageNotifier {
  replyCount = 0;
  fansCount = 0;
  likeCount = 0;
  isReadReply = false;
  isReadFans = false;
  isReadLike = false;
  /** The people that the reader follows have posted. */
  showRedDot = false;

  constructor() {
    makeObservable(this, {
      replyCount: observable,
      fansCount: observable,
      likeCount: observable,
      isReadReply: observable,
      isReadFans: observable,
      isReadLike: observable,
      showRedDot: observable,
      setArguments: action,
    });
  }

  setArguments(counts: object) {
    const { replyCount = 0, fansCount = 0, likeCount = 0, firstPostNum = 0 } = MessageCounts.fromJson(counts);
    Object.assign(this, { replyCount, fansCount, likeCount, isReadReply: false, isReadFans: false, isReadLike: false });
    if (firstPostNum > 0) this.showRedDot = true;
  }
}

export const messageNotifier = new MessageNotifier();
