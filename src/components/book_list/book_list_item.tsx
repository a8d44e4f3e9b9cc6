import type { ReactNode } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import texts from "#components/book_item/texts.module.css";
import { Facts } from "#components/book_item/texts.tsx";
import type { BookList } from "./book_list.ts";
import type { BookListFields } from "./book_list_fields.ts";
import css from "./book_list_item.module.css";

const COVER_WIDTHS = [63, 54, 42];

interface BookListItemProps {
  bookList: BookList;
  fields: BookListFields;
  /** Stands behind the covers. */
  trailing?: ReactNode;
}

/** A book list with the covers of its first books. */
export const BookListItem = ({ bookList, fields, trailing }: BookListItemProps) => (
  <div className={`${css.item} ${fields.isLast ? "" : css.divided}`}>
    <div className={css.texts}>
      <h3 className={texts.text16}>{bookList.bookListName}</h3>
      {fields.recommendation && (
        <p className={`${texts.text12} ${texts.upTo2} ${css.recommendation}`}>{bookList.recommendation}</p>
      )}
      <Counts bookList={bookList} fields={fields} />
      {fields.updateTime && <p className={texts.text12}>{bookList.updateTime}</p>}
    </div>
    <div className={css.covers}>
      {COVER_WIDTHS.map((width, i) => {
        const bookId = bookList.coverBookIdList?.[i];
        return bookId && <BookCover key={width} bookId={bookId} width={width} />;
      })}
    </div>
    {trailing}
  </div>
);

function Counts({ bookList, fields }: Omit<BookListItemProps, "trailing">) {
  const { ownerName, bookCount, collectCount, redBeanStr, commentCountStr } = bookList;
  const counts: [isShown: boolean | undefined, count: string | number | undefined, unit: string][] = [
    [fields.ownerName, ownerName, ""],
    [fields.countRow && fields.bookCount, bookCount, "本"],
    [true, collectCount, "人收藏"],
    [!fields.countRow && fields.redBean, redBeanStr, "红豆"],
    [!fields.countRow && fields.commentCount, commentCountStr, "评论"],
  ];
  const shown = counts.filter(([isShown, count]) => isShown && count !== undefined);
  return <Facts>{shown.map(([, count, unit]) => count + unit)}</Facts>;
}
