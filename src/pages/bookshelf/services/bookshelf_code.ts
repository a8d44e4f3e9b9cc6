import { HiBridgeResult } from "#packages/hibridge/hibridge_result.ts";

/** The codes with which the shelf answers, to pages and to the host. */
export const Code = {
  done: 0,
  failed: -1,
  /** The book is on the shelf, which already held as many as it should. */
  full: 10001,
  tooManyPinned: -10002,
  error: -99,
} as const;

const TEXTS: Record<number, string> = {
  [Code.done]: "操作成功",
  [Code.failed]: "操作失败",
  [Code.full]: "达到书架上线",
  [Code.tooManyPinned]: "最多可置顶10本作品哦~",
};

export const BookShelfCode = {
  /** Without a message the code chooses it. */
  getHiBridgeResult: (code: number, msg?: string, data?: unknown) =>
    new HiBridgeResult({ code, msg: msg || (TEXTS[code] ?? "失败"), data }),
};
