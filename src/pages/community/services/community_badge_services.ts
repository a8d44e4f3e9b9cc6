import { action, computed, makeObservable, observableRef } from "mobx";
import { fetchData } from "#core/http/http.ts";
import { inJson, one } from "#core/model/decode.ts";
import { Storage } from "#core/storage/storage.ts";
import { Latest } from "#core/store/latest.ts";
import { forgetWithReader } from "#core/user/reader.ts";
import { getCurrentUserId, isLogin } from "#core/user/user.ts";
import { MessageCounts, type MessageKind, messageNotifier } from "./message_notifier.ts";

const KINDS = ["replyCount", "fansCount", "likeCount"] as const satisfies MessageKind[];
const MOST = 999;

interface Known {
  userId: string;
  /** What the reader has been shown; it waits on the phone for their next visit. */
  seen: MessageCounts;
  latest: MessageCounts;
}

const keyOf = (userId: string) => `community_badge_${userId}`;

async function ask(signal: AbortSignal): Promise<Known | undefined> {
  const userId = (await isLogin({ needLogin: false })) && (await getCurrentUserId());
  if (!userId) return;
  const latest = MessageCounts.fromJson(await fetchData("/api/v1/community/square/redInfo", signal));
  const seen = await Storage.getIfReady(keyOf(userId), inJson(one(MessageCounts)));
  if (!seen && !(await Storage.isKnown())) return;
  if (!seen) return { userId, latest, seen: latest }; // nothing is new to somebody new
  for (const kind of KINDS) seen[kind] = Math.min(seen[kind], latest[kind]); // some posts have been taken back
  return { userId, latest, seen };
}

/** Compares what the service counts with what the reader has seen, for the badge of the main tab and for the square. */
class CommunityBadgeServices {
  known?: Known;
  readonly #latest = new Latest();

  constructor() {
    makeObservable(this, { known: observableRef, badge: computed, setKnown: action });
    forgetWithReader(() => this.setKnown(undefined));
    messageNotifier.onSeen = (kind) => this.see(kind);
  }

  /** How much is new; -1 when that is only a post of somebody whom the reader follows. */
  get badge() {
    if (!this.known) return 0;
    const { seen, latest } = this.known;
    const count = KINDS.reduce((sum, kind) => sum + Math.max(0, Math.min(latest[kind] - seen[kind], MOST)), 0);
    return count || (seen.firstPostNum === latest.firstPostNum ? 0 : -1);
  }

  load() {
    return this.#latest.load(ask, (known) => this.setKnown(known));
  }

  setKnown(known: Known | undefined) {
    this.known = known;
    this.syncSquare();
    if (known) void Storage.setItem(keyOf(known.userId), JSON.stringify(known.seen));
  }

  /** Shows the same in the square. */
  syncSquare() {
    if (!this.known) return messageNotifier.resetAllData();
    const { seen, latest } = this.known;
    const news = KINDS.map((kind) => [kind, latest[kind] - seen[kind]]);
    const firstPostNum = seen.firstPostNum === latest.firstPostNum ? 0 : latest.firstPostNum;
    messageNotifier.setArguments({ ...Object.fromEntries(news), firstPostNum });
  }

  /** The reader has been shown all of a kind. */
  see(kind: MessageKind | "firstPostNum") {
    if (!this.known) return;
    const { seen, latest } = this.known;
    if (seen[kind] === latest[kind]) return;
    this.setKnown({ ...this.known, seen: Object.assign(new MessageCounts(), seen, { [kind]: latest[kind] }) });
  }
}

export const communityBadgeServices = new CommunityBadgeServices();
