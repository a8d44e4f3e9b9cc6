import type { ReactElement, ReactNode } from "react";
import { Book } from "#components/book_item/book.ts";
import { BookFields } from "#components/book_item/book_fields.ts";
import {
  BookItemsBuyable,
  BookItemsCol1,
  BookItemsCol2,
  BookItemsCol4,
  BookItemsRow1,
  BookItemsTop1Col2,
  BookItemsTop1Col4,
} from "#components/book_item/book_items.tsx";
import { type BookItemsProps, layout } from "#components/book_item/layout.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { readItems } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";

interface Layout<Props> {
  (props: Props): ReactNode;
  buildRows(props: Props): ReactNode[];
}

/** What a section says of itself in reports. */
export interface SectionNames {
  blockId?: string | null;
  module?: string;
}

interface BooksOptions extends SectionNames {
  /** As the service sends them. */
  items: readonly unknown[];
  /** The names of what an item shows, separated by commas. */
  fields?: string;
}

/** Nothing leaves a layout what it shows by itself. */
export const readFields = (names?: string | null) => (names == null ? undefined : BookFields.fromString(names));

export const sectionData = ({ blockId, module }: SectionNames) => new ReportableData({ module, extend1: { blockId } });

/** Makes the module that shows a section's books in a layout. */
function booksModule<More = unknown>(Layout: Layout<BookItemsProps & More>, { readsFields = true } = {}) {
  type Props = BookItemsProps & More & SectionNames;

  const BooksModule = (props: Props) => (
    <ReportableBooks data={sectionData(props)}>
      <Layout {...props} />
    </ReportableBooks>
  );

  /** The rows one by one, for a list that draws only those in sight. */
  BooksModule.buildRows = (props: Props): ReactElement[] =>
    Layout.buildRows(props).map((row, i) => (
      <ReportableBooks key={i} data={sectionData(props)}>
        {row}
      </ReportableBooks>
    ));

  BooksModule.build = ({ blockId = "", items, fields, ...more }: BooksOptions & More) => (
    <BooksModule
      {...(more as More & SectionNames)}
      blockId={blockId}
      items={readItems(items, (book) => Book.decode(book))}
      fields={readsFields ? readFields(fields) : undefined}
    />
  );
  return BooksModule;
}

export const BooksCol1Module = booksModule(BookItemsCol1, { readsFields: false });
export const BooksCol2Module = booksModule<{ isNumbered?: boolean }>(BookItemsCol2, { readsFields: false });
export const BooksCol4Module = booksModule(BookItemsCol4);
export const BooksRow1Module = booksModule<unknown>(BookItemsRow1);
export const BooksTop1Col2Module = booksModule(BookItemsTop1Col2);
export const BooksTop1Col4Module = booksModule<unknown>(BookItemsTop1Col4, { readsFields: false });
export const BooksBuyableModule = booksModule<{ recPageName: string; recName: string }>(BookItemsBuyable, {
  readsFields: false,
});

/** Up to four books stand in a row; more of them scroll. */
export const BooksCol4OrRow1Module = booksModule(
  layout((books: BookItemsProps) => (books.items.length > 4 ? BookItemsRow1 : BookItemsCol4).buildRows(books)),
);
