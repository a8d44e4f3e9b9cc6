import { Avatar } from "#components/avatar/avatar.tsx";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { ReportableData } from "#core/reportable/reportable_data.ts";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import { Reportable } from "#packages/reportable/reportable.tsx";
import { usePageContext } from "#toolkit/page_context.ts";
import type { Book } from "./book.ts";
import type { BookFields } from "./book_fields.ts";
import { BookItem, BookName } from "./book_item.tsx";
import { BookController, useBookController } from "./controller.ts";
import css from "./rank_book_item.module.css";
import texts from "./texts.module.css";
import { Facts, Tags } from "./texts.tsx";

/** What a rank counts, with the size of its icon. */
const SCORES: Record<string, [width: number, height: number]> = {
  popularity: [12, 12],
  monthticket: [16, 16],
  time: [12, 12],
  money: [12, 12],
  redbean: [16, 12],
  words: [12, 12],
};

interface RankBookItemProps {
  book: Book;
  index?: number;
  fields?: BookFields;
}

const Place = ({ rankNum }: { rankNum: number }) => (
  <span className={`${css.place} ${rankNum <= 3 ? css.top : ""}`}>{String(rankNum).padStart(2, "0")}</span>
);

interface ScoreProps {
  book: Book;
  icon: string;
  size: [width: number, height: number];
}

const Score = ({ book, icon, size: [width, height] }: ScoreProps) => (
  <span className={`${texts.text12} ${css.score}`}>
    {book.sortStr}
    <SvgIcon name={`resources/icons/${icon}.svg`} width={ppx(width)} height={ppx(height)} color="var(--color4)" />
  </span>
);

/** A book in a rank, with its score if the rank shows one. */
export function RankBookItem({ book, index, fields = {} }: RankBookItemProps) {
  const { rankIconKey = "" } = fields;
  const size = SCORES[rankIconKey];
  return (
    <BookItem book={book} index={index} className={css.item}>
      <Place rankNum={book.rankNum} />
      <BookCover bookId={book.bookId} isVipFree={book.isVipFree} width={42} shadow={4} />
      <div className={css.texts}>
        <BookName className={texts.text14}>{book.bookName}</BookName>
        <Tags tags={book.tags.slice(0, 3)} gap={6} />
        <div className={css.line}>
          <Facts>{[book.authorName, book.wordsCountStr && `${book.wordsCountStr}字`]}</Facts>
          {size && book.sortStr && <Score book={book} icon={`rank_${rankIconKey}`} size={size} />}
        </div>
      </div>
    </BookItem>
  );
}

RankBookItem.itemHeight = 88;

/** An author in a rank, with one of their books. */
export function AuthorRankBookItem({ book, index }: Omit<RankBookItemProps, "fields">) {
  const context = usePageContext();
  const { onTap } = useBookController(BookController.author);
  const { authorId, authorName, authorLogo, bookName, authorBookNum } = book;
  const data = new ReportableData({
    element: "author",
    elementType: "authorid",
    elementId: authorId,
    elementIndex: index,
  });
  return (
    <Reportable data={data} isVisibleReporter>
      {(node) => (
        <button
          type="button"
          className={`${css.item} ${css.author}`}
          onClick={node.onTap(() => onTap?.(context, book))}
        >
          <Place rankNum={book.rankNum} />
          <Avatar size={32} avatarUrl={authorLogo} />
          <span className={css.texts}>
            <span className={css.line}>
              <span className={texts.text14}>{authorName}</span>
              <Score book={book} icon="hearts" size={[18, 18]} />
            </span>
            <span className={`${texts.text12} ${css.works}`}>
              《<span>{bookName}</span>》等{authorBookNum}部
            </span>
          </span>
        </button>
      )}
    </Reportable>
  );
}

AuthorRankBookItem.itemHeight = 64;
