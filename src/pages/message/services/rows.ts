import type { Message } from "./api.ts";
import { bookListTalk, bookTalk, chapterTalk, roleTalk, type Talk } from "./talks.ts";

/** How a message shows. */
export type Row =
  /** Somebody has liked or answered what the reader wrote, or the reader's own answer to others. */
  | { kind: "talk"; talk: Talk; isAboutReply: boolean }
  | { kind: "post"; isAboutReply: boolean }
  | { kind: "notice"; linkText?: string; url?: string };

type MakeRow = (message: Message) => Row | undefined;

const talk =
  (makeTalk: (message: Message) => Talk, isAboutReply = false): MakeRow =>
  (message) => ({ kind: "talk", talk: makeTalk(message), isAboutReply });
const post =
  (isAboutReply: (message: Message) => boolean): MakeRow =>
  (message) => ({ kind: "post", isAboutReply: isAboutReply(message) });
/** Without an address it is none of these. */
const notice =
  (urlOf: (message: Message) => string, linkText = "查看详情"): MakeRow =>
  (message) => {
    const url = urlOf(message);
    return url ? { kind: "notice", linkText, url } : undefined;
  };

/** By the message's type and sub-type. */
const ROWS: Record<string, MakeRow | undefined> = {
  "5/24": talk(bookTalk),
  "5/25": talk(bookTalk, true),
  "4/8": talk(bookTalk, true),
  "5/22": talk(chapterTalk),
  "5/23": talk(chapterTalk, true),
  "4/18": talk(chapterTalk, true),
  "5/20": talk(roleTalk),
  "5/21": talk(roleTalk, true),
  "4/16": talk(roleTalk, true),
  "4/17": talk(bookListTalk),
  "5/26": post(() => false),
  "5/27": post(() => true),
  "4/19": post(({ communityReplyLevel }) => communityReplyLevel === 2),
  "1/4": notice(({ bookId }) => bookId && `/book/${bookId}`),
  "1/7": notice(() => "/my/medal"),
  "1/9": notice(() => "/bookshelf"),
  "1/19": notice(() => "/my/upgraded/membership"),
  "1/26": notice(({ urllink }) => urllink || "/my/creditread"),
  "2/5": notice(({ urllink }) => urllink),
  "3/6": notice(({ bookId }) => bookId && `/book/${bookId}/0`, "立即阅读"),
};
const SYSTEM = 1;

/** Nothing for messages that this version does not know. */
export function rowOf(message: Message): Row | undefined {
  const row = ROWS[`${message.mtype}/${message.submtype}`]?.(message);
  return row ?? (message.mtype === SYSTEM ? { kind: "notice" } : undefined);
}

/** Somebody has answered; else they like it. */
export const isReply = ({ mtype }: Message) => mtype === 4;

/** Tells messages apart. Notices to everybody may have no id but that of the system; 0 is none. */
export const idOf = ({ messageId = "0", sysMessageId = "0" }: Message) =>
  messageId === "0" && sysMessageId === "0" ? undefined : `${messageId} ${sysMessageId}`;
