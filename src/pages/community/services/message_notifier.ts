import { action, computed, makeObservable, observable, observableRef } from "mobx";
import { nativeBridge } from "#core/channels/channels.ts";
import { int, model } from "#core/model/decode.ts";
import { forgetWithReader } from "#core/user/reader.ts";

const some = int.or(0);

/** What the service counts for a reader. `firstPostNum` stands for the newest post of those whom they follow. */
export class MessageCounts extends model({ replyCount: some, fansCount: some, likeCount: some, firstPostNum: some }) {}

/** What readers get from others. */
export type MessageKind = "replyCount" | "fansCount" | "likeCount";

const NONE = { replyCount: 0, fansCount: 0, likeCount: 0 };
const UNREAD = { isReadReply: false, isReadFans: false, isReadLike: false };
const FLAGS = { replyCount: "isReadReply", fansCount: "isReadFans", likeCount: "isReadLike" } as const;

/** What is new for the reader in the community, as the app or the service has counted it last. */
class MessageNotifier {
  counts: Record<MessageKind, number> = NONE;
  /** The people that the reader follows have posted. */
  showRedDot = false;
  /** Told what the reader has seen, after the app. */
  onSeen?: (kind: MessageKind | "firstPostNum") => void;
  /** What the reader has opened since the counts came. */
  #read = UNREAD;
  /** Stands for the newest post that the reader has seen among those whom they follow. */
  #firstPostNum = 0;

  constructor() {
    makeObservable(this, {
      counts: observableRef,
      showRedDot: observable,
      hasMessage: computed,
      setArguments: action,
      resetAllData: action,
      read: action,
      readPosts: action,
    });
  }

  get hasMessage() {
    const { replyCount, fansCount, likeCount } = this.counts;
    return replyCount + fansCount + likeCount > 0;
  }

  setArguments(found: object) {
    const { replyCount, fansCount, likeCount, firstPostNum } = MessageCounts.fromJson(found);
    this.counts = { replyCount, fansCount, likeCount };
    this.#read = UNREAD;
    if (firstPostNum > 0) this.showRedDot = true; // the dot goes when the reader sees the posts
  }

  resetAllData() {
    this.counts = NONE;
    this.#read = UNREAD;
    this.#firstPostNum = 0;
    this.showRedDot = false;
  }

  /** The reader has opened messages of this kind. */
  read(kind: MessageKind) {
    this.counts = { ...this.counts, [kind]: 0 };
    this.#read = { ...this.#read, [FLAGS[kind]]: true };
    this.#tellApp();
    this.onSeen?.(kind);
  }

  /** The reader has seen what those have posted whom they follow, up to this mark. */
  readPosts(firstPostNum: number) {
    this.#firstPostNum = firstPostNum;
    this.showRedDot = false;
    this.counts = { ...this.counts }; // told anew: the bubble that another feed has folded away shows over this one
    this.#tellApp();
    this.onSeen?.("firstPostNum");
  }

  #tellApp() {
    const data = { ...this.#read, firstPostNum: this.#firstPostNum };
    void nativeBridge.appChannel.invoke("notifyCommunityMessage", data);
  }
}

export const messageNotifier = new MessageNotifier();
forgetWithReader(() => messageNotifier.resetAllData());
