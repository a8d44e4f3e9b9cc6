/*
 * Shows a single book as a row that reports itself, and builds that row from a raw record. `build`
 * decodes the book and the field names and gives the element its key; the component then decides
 * by `fields.unlike` whether the row can be waved off, which wraps it in a slide transition.
 */
import { Book } from "#components/book_item/book.ts";
import type { BookFields } from "#components/book_item/book_fields.ts";
import { BookSlideTransition } from "#components/book_item/book_slide_transition.tsx";
import { LeftToRightBookItem } from "#components/book_item/left_to_right_book_item.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { readFields, type SectionNames, sectionData } from "./books_module.tsx";

interface MoreLeftToRightBookItemModuleProps extends SectionNames {
  book: Book;
  /** The book's place in the whole list, from 0. */
  index?: number;
  fields?: BookFields;
  /** Told of a book that the reader waves off, before it goes. */
  removeBook?: (book: Book) => void;
}

/** One book of the endless list under a page's sections. */
export function MoreLeftToRightBookItemModule(props: MoreLeftToRightBookItemModuleProps) {
  const { blockId, module, book, index, fields, removeBook } = props;
  const item = <LeftToRightBookItem book={book} index={index} fields={fields} showDivider />;
  // With `unlike` the report carries "1" as its module in place of the given name; the key made in
  // `build` keeps the given one.
  return (
    <ReportableBooks data={sectionData({ blockId, module: fields?.unlike ? "1" : module })}>
      {fields?.unlike ? (
        <BookSlideTransition book={book} removeBook={removeBook}>
          {item}
        </BookSlideTransition>
      ) : (
        item
      )}
    </ReportableBooks>
  );
}

interface MoreLeftToRightBookItemOptions extends Omit<MoreLeftToRightBookItemModuleProps, "book" | "fields"> {
  book: unknown;
  fields?: string;
}

MoreLeftToRightBookItemModule.build = (options: MoreLeftToRightBookItemOptions) => {
  // The default stands in only for an undefined `blockId`; null passes through as it is.
  const { blockId = "", module, fields } = options;
  const book = Book.decode(options.book)!;
  // `options` is spread before the other props, so that the decoded `book` and `fields` replace
  // the raw ones of the same names.
  return (
    <MoreLeftToRightBookItemModule
      key={module === undefined ? undefined : `${module}_${book.bookId}`}
      {...options}
      blockId={blockId}
      book={book}
      fields={readFields(fields)}
    />
  );
};
