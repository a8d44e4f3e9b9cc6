import type { ReactNode } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import type { Book } from "./book.ts";
import type { BookFields } from "./book_fields.ts";
import { BookItem, BookName, coverOf } from "./book_item.tsx";
import css from "./left_to_right_book_item.module.css";
import { ShelfButton } from "./shelf_button.tsx";
import texts from "./texts.module.css";
import { Facts, OutlinedTags, Tags } from "./texts.tsx";
import { Unlike } from "./unlike.tsx";

interface LeftToRightBookItemProps {
  book: Book;
  index?: number;
  fields?: BookFields;
  /** A line below. */
  showDivider?: boolean;
  /** In place of the plain names. */
  bookName?: ReactNode;
  authorName?: ReactNode;
}

const FIELDS: BookFields = { authorName: true, bookStatus: true, wordsCount: true, tags: true };
const OFF_SALE = 1;

/** A book in a list: the cover at the left, the texts beside it. */
export function LeftToRightBookItem(props: LeftToRightBookItemProps) {
  const { book, index, fields = FIELDS, showDivider = true, bookName = book.bookName } = props;
  const name = <BookName className={texts.text16}>{bookName}</BookName>;
  const item = (
    <BookItem book={book} index={index} className={`${css.item} ${showDivider ? css.divided : ""}`}>
      <BookCover {...coverOf(book, fields)} width={63} shadow={8} tag={fields.label ? book.bookIconText : ""} />
      <div className={`${texts.beside} ${css.texts}`}>
        {fields.unlike ? (
          <div className={css.title}>
            {name}
            <Unlike book={book} />
          </div>
        ) : (
          name
        )}
        <p className={`${texts.text12} ${texts.upTo2} ${css.description}`}>
          {book.status === OFF_SALE ? "该书已下架" : book.displayDescription}
        </p>
        <Info {...props} fields={fields} />
      </div>
      {fields.addBookshelf && <ShelfButton book={book} />}
    </BookItem>
  );
  if (!fields.reason) return item;
  return (
    <>
      <p className={`${texts.text12} ${css.reason}`}>{book.reason || "根据您的喜好推荐"}</p>
      {item}
    </>
  );
}

LeftToRightBookItem.itemHeight = 116;

type InfoProps = Pick<LeftToRightBookItemProps, "book" | "authorName"> & { fields: BookFields };

/** The last line: facts at the left and tags at the right or, when the tags are outlined, the other way round. */
function Info({ book, fields, authorName = book.authorName }: InfoProps) {
  const { outlineTags } = fields;
  const facts = [
    fields.authorName && authorName,
    fields.bookStatus && book.bookStatusStr,
    fields.wordsCount && book.wordsCountStr && `${book.wordsCountStr}字`,
    outlineTags && fields.lastUpdateTime && book.lastUpdateTimeStr && `${book.lastUpdateTimeStr}更新`,
    outlineTags && fields.vipTime && book.vipTimeStr && `${book.vipTimeStr}上架`,
  ];
  const hasFewTags = fields.authorName && !outlineTags;
  return (
    <div className={`${css.info} ${outlineTags ? css.outline : hasFewTags ? css.few : ""}`}>
      <Facts>{facts}</Facts>
      {outlineTags ? (
        <OutlinedTags tags={book.tags.slice(0, 5)} />
      ) : (
        !fields.addBookshelf && <Tags tags={hasFewTags ? book.displayTags : book.tags.slice(0, 5)} gap={8} />
      )}
    </div>
  );
}
