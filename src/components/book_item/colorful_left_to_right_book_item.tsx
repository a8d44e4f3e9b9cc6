import { useState } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { useCoverUrl } from "#components/book_cover/cover_address.ts";
import { toHexString } from "#components/colorful_view/colorful_utils.ts";
import { ColorfulView } from "#components/colorful_view/colorful_view.tsx";
import type { Color } from "#core/theme/string_color.ts";
import { ppx } from "#packages/kt_ui/units.ts";
import { keepColor } from "./api.ts";
import type { Book } from "./book.ts";
import { BookItem, BookName } from "./book_item.tsx";
import css from "./colorful_left_to_right_book_item.module.css";
import texts from "./texts.module.css";

/** The first and largest book of a section, on a pale colour of its cover. */
export function ColorfulLeftToRightBookItem({ book, index }: { book: Book; index?: number }) {
  const url = useCoverUrl(book.bookId);
  const [firstUrl] = useState(url);

  function takeColor({ color }: { color: Color }) {
    book.bookColor = toHexString(color);
    keepColor(book.bookId!, book.bookColor);
  }
  return (
    <BookItem book={book} index={index}>
      <ColorfulView
        className={css.item}
        url={url}
        color={url === firstUrl ? book.bookColor : undefined} // the old colour was that of the old cover
        radius={ppx(2)}
        onColor={takeColor}
      >
        <BookCover bookId={book.bookId} isVipFree={book.isVipFree} width={66} />
        <div className={css.texts}>
          <p className={`${texts.text14} ${texts.upTo2} ${css.recommend}`}>{book.displayRecommend}</p>
          <BookName className={`${texts.text12} ${css.name}`}>《{book.bookName}》</BookName>
        </div>
      </ColorfulView>
    </BookItem>
  );
}
