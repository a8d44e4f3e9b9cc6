import { Book } from "#components/book_item/book.ts";
import type { BookFields } from "#components/book_item/book_fields.ts";
import { BookFlipTransition } from "#components/book_item/book_flip_transition.tsx";
import { BookItemsCol4 } from "#components/book_item/book_items.tsx";
import { ReportableBooks } from "#components/book_item/reportable.tsx";
import { readItems } from "#core/model/decode.ts";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import css from "./books_col4_rec_module.module.css";
import { readFields } from "./books_module.tsx";

interface BooksCol4RecModuleProps {
  /** Above the books, in the middle. */
  title?: string;
  /** A book that the reader waves off is replaced in this very list. */
  items: Book[];
  /** With `reason` the first book's reason stands above the books. */
  fields?: BookFields;
  /** Finds the book that comes in the place of one that the reader waves off. */
  replaceBook?: (book: Book) => Promise<Book>;
}

/** Books that are recommended to this reader. */
export function BooksCol4RecModule({ title, items, fields, replaceBook }: BooksCol4RecModuleProps) {
  const caption = fields?.reason ? items[0]?.reason || "根据您的喜好推荐" : title;
  const books = <BookItemsCol4 items={items} fields={fields} />;
  return (
    <>
      {caption && <p className={title ? css.centred : css.caption}>{caption}</p>}
      <ReportableBooks data={new ReportableData({ module: String(items.length) })}>
        {fields?.unlike && replaceBook ? (
          <BookFlipTransition replaceBook={replaceBook}>{books}</BookFlipTransition>
        ) : (
          books
        )}
      </ReportableBooks>
      {fields?.reason && <div className={css.divider} />}
    </>
  );
}

interface BooksCol4RecOptions extends Pick<BooksCol4RecModuleProps, "title" | "replaceBook"> {
  items: readonly unknown[];
  fields?: string;
}

BooksCol4RecModule.build = ({ items, fields, ...more }: BooksCol4RecOptions) => (
  <BooksCol4RecModule {...more} items={readItems(items, (book) => Book.decode(book))} fields={readFields(fields)} />
);
