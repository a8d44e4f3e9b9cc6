import { createContext, type ReactNode, use } from "react";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { useReportable } from "#packages/reportable/reportable.tsx";
import type { ReportableNode } from "#packages/reportable/reportable_node.ts";
import type { Book } from "./book.ts";
import { type BookController, useBookController } from "./controller.ts";

const Reports = createContext<ReportableData | undefined>(undefined);
const NOTHING_MORE = new ReportableData({});

interface ReportableBooksProps {
  /** Added to what each item reports; what it gives wins. */
  data?: ReportableData;
  children: ReactNode;
}

/**
 * The book items below report when they are seen and tapped, be it one, the rows of a list or a whole layout. An item in
 * a list says its `index`.
 */
export const ReportableBooks = ({ data = NOTHING_MORE, children }: ReportableBooksProps) => (
  <Reports value={data}>{children}</Reports>
);

function extendOf({ hasBookshelfState, isInBookshelf, blockId }: Book) {
  const extend: Record<string, string> = {};
  if (hasBookshelfState) extend.isbookshelf = isInBookshelf ? "1" : "0";
  if (blockId) extend.blockId = blockId;
  return extend;
}

/** What a book's item reports of itself. */
export const bookData = (book: Book, index?: number) =>
  new ReportableData({
    element: "bookcover",
    elementType: "bookid",
    elementId: book.bookId,
    elementIndex: index,
    elementAI: book.intelliRecomInfoStr,
    extend1: extendOf(book),
  });

const unlikeData = (book: Book) =>
  new ReportableData({
    element: "unlike",
    elementType: "bookid",
    elementId: book.bookId,
    elementAI: book.intelliRecomInfoStr,
  });

const element = (name: string) => new ReportableData({ element: name });

/** A controller that reports every tap below a node, after what the given one does. `data` is the item's own. */
export function reportingController(
  controller: BookController,
  node: ReportableNode | undefined,
  data: () => ReportableData,
  more: ReportableData,
): BookController {
  const report = (...path: ReportableData[]) => path.reduce((above, own) => above?.child(own), node)?.reportTap();
  const unlike = (book: Book) => unlikeData(book).merge(more);
  return {
    onTap(context, book) {
      controller.onTap?.(context, book);
      report(data());
    },
    onUnlikeTap(context, book) {
      controller.onUnlikeTap?.(context, book);
      report(unlike(book));
    },
    onUnlike(context, book, type) {
      controller.onUnlike?.(context, book, type);
      report(unlike(book), element(type === 1 ? "readed" : "uninterested"));
    },
    onAddBookshelf(context, book) {
      const before = data(); // the report is about the book before it was shelved
      const result = controller.onAddBookshelf?.(context, book);
      report(before, element("addbookshelf"));
      return result;
    },
    onRead(context, book) {
      controller.onRead?.(context, book);
      report(data(), element("read"));
    },
  };
}

/** Reports when a book's item is seen, and what is done with it; nothing where items don't report. */
export function useBookReports(book: Book, index?: number) {
  const more = use(Reports);
  const controller = useBookController();
  const node = useReportable();
  if (!more) return;
  const data = () => bookData(book, index).merge(more);
  return {
    controller: reportingController(controller, node, data, more),
    onVisible: () => node?.child(data()).reportVisible(),
  };
}
