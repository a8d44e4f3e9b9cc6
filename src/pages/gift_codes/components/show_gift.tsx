import { Application } from "#core/application.ts";
import { Modal } from "#core/modal/modal.tsx";
import type { PageContext } from "#toolkit/page_context.ts";
import type { Exchange } from "../services/api.ts";
import { ExchangeDialog } from "./exchange_dialog.tsx";

/** A code of the reader's, on the page where they have typed it. */
export interface Typed {
  context: PageContext;
  code: string;
}

/** The kind of a code that brings no books. */
const BENEFITS = 3;

/** Puts its books on the shelf. Nobody waits for that: the shelf tells the reader itself when it fails. */
export function shelve({ commandType, booksInfo }: Exchange) {
  if (commandType === BENEFITS) return;
  for (const { bookId } of booksInfo.items) void Application.bookShelf.addBookByBookId(bookId);
}

/** Gives whether the reader sees what the code has brought: their page may have gone. */
export function showGift({ context, code }: Typed, gift: Exchange) {
  if (!context.isInFront) return false;
  void Modal.dialog(() => <ExchangeDialog code={code} gift={gift} />, context, { label: "成功兑换" });
  return true;
}
