import type { User } from "./users.ts";

export interface Call {
  /** The query, and what the path holds in the places of its ":names". */
  query: Record<string, string | undefined>;
  /** The JSON of the body (numbers too long for JavaScript as texts); the bytes of any other body. */
  body: any;
  user: User;
}

/**
 * A feature's operations: "GET /api/v1/tag/index" to the function that gives the answer's `data`.
 * A `Response` goes out as it is: pictures, or an envelope with a message of its own.
 */
export type Feature = Record<`${"GET" | "POST"} /${string}`, (call: Call) => unknown>;

/** Thrown by an operation that refuses: becomes the code and the message of the envelope. */
export class Refusal extends Error {
  readonly code: number;
  /** The reader is to see the message. */
  readonly isShowMsg: boolean;
  constructor(code: number, message: string, isShowMsg = true) {
    super(message);
    this.code = code;
    this.isShowMsg = isShowMsg;
  }
}

/** Refuses guests. */
export function loggedIn(user: User) {
  if (user.isGuest) throw new Refusal(10010, "请先登录");
  return user;
}

/** The page of the list that the query asks for. */
export function paged<T>(list: readonly T[], query: Call["query"], size = 20) {
  const pageIndex = Math.max(1, Number(query.pageIndex) || 1);
  const pageSize = Math.max(1, Number(query.pageSize) || size);
  const end = pageIndex * pageSize;
  return {
    total: list.length,
    pageIndex,
    pageSize,
    isLast: end >= list.length ? 1 : 0,
    items: list.slice(end - pageSize, end),
  };
}
