import { api } from "./api.ts";

/** Whom readers give beans: a book, a character, a book list. */
export interface Receiver {
  /** Tells it from all others. */
  key: string;
  /** What is said of so many beans. */
  message: (count: number) => string;
  send: (count: number) => Promise<unknown>;
  /** Beans in less than this of each other go out as one gift, in milliseconds. Absent: as long as the last one is shown. */
  patience?: number;
}

/** A book or, with a `roleId`, one of its characters. */
export const bookReceiver = (bookId: string, roleId?: string): Receiver => ({
  key: `${bookId}/${roleId ?? "0"}`,
  message: (count) => (roleId === undefined ? "赠送红豆" : `贡献${count}人气值`),
  send: (count) => api.giveRedBeans({ bookId, roleId: roleId ?? "0", type: roleId === undefined ? 1 : 2, count }),
});
