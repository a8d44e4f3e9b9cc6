/*
 * Turns the flat fields of a message into a Talk, with a separate maker for books, chapters, roles
 * and book lists. Each maker first builds the address of the thing itself and then extends it to
 * the conversation, so an empty id empties both. ROWS decides which maker runs, and TalkMessage
 * draws the result.
 */
import type { Message } from "./api.ts";

/** The way to what was spoken of. */
interface TalkLink {
  tip: string;
  before: string;
  title: string;
  after?: string;
  /**
   * May be empty although the title is known: QuoteLink then shows the names, but a tap leads
   * nowhere.
   */
  url: string;
}

/** Something that readers have written, and where it stands. */
export interface Talk {
  name: string;
  /** What taps are reported as. */
  element: string;
  /** The conversation; empty where it can't be found. */
  url: string;
  link?: TalkLink;
}

export function bookTalk({ replyBookId: bookId, replyBookName, commentId, replyId }: Message): Talk {
  // An empty id passes through && as an empty string, so url is a string in either case.
  const url = bookId && `/book/${bookId}`;
  return {
    name: "书评",
    element: "bookcover",
    url: url && commentId && `${url}/comment/${commentId}?currentId=${replyId}`,
    link: replyBookName ? { tip: "作品详情", before: "《", title: replyBookName, after: "》", url } : undefined,
  };
}

export function chapterTalk(message: Message): Talk {
  const { replyBookId, replyBookName, replyChapterId, replyChapterName, commentId, replyId } = message;
  const url = replyBookId && replyChapterId && `/book/${replyBookId}/${replyChapterId}`;
  // Digits count if their value is above zero: "8" is taken, while "0" and an empty replyId fall
  // back to commentId.
  const currentId = /^0*[1-9]\d*$/.test(replyId) ? replyId : commentId;
  // The link shows both names, so it is left out when either is empty.
  const isNamed = replyBookName && replyChapterName;
  return {
    name: "本章说",
    element: "chapter",
    url: url && `${url}/comment?currentId=${currentId}`,
    link: isNamed ? { tip: "原文", before: `《${replyBookName}》`, title: replyChapterName, url } : undefined,
  };
}

export function roleTalk({ replyRoleId, replyRoleName, replyBookName, commentId, replyId }: Message): Talk {
  const url = replyRoleId && `/role/${replyRoleId}`;
  const isNamed = replyBookName && replyRoleName;
  return {
    name: "角色评论",
    element: "role",
    url: url && commentId && `${url}/comment/${commentId}?currentId=${replyId}`,
    link: isNamed ? { tip: "角色详情", before: `《${replyBookName}》· `, title: replyRoleName, url } : undefined,
  };
}

/**
 * No commentId is needed here: list 3 with replyId 8 gives /booklist/3/comment?currentId=8.
 */
export function bookListTalk({ booklistId, booklistName, replyId }: Message): Talk {
  const url = booklistId && `/booklist/${booklistId}`;
  return {
    name: "书单评论",
    element: "booklist",
    url: url && `${url}/comment?currentId=${replyId}`,
    link: booklistName ? { tip: "书单详情", before: "「", title: booklistName, after: "」", url } : undefined,
  };
}
