/*
 * Draws the cards below a comment that lead to its book, chapter, paragraph, character or book
 * list. The fields decide which cards appear, the comment fills them, and the controller says
 * where each leads. The cards share one button that keeps its tap from the row around it.
 */
import type { MouseEvent, ReactNode } from "react";
import { BookCover } from "#components/book_cover/book_cover.tsx";
import { SvgIcon } from "#core/svg_icon.tsx";
import { ppx } from "#packages/kt_ui/units.ts";
import type { Comment } from "./comment.ts";
import css from "./comment_cards.module.css";
import type { CommentFields } from "./comment_fields.ts";
import type { CommentController } from "./controller.ts";
import { ParagraphExpanded } from "./paragraph_expanded.tsx";

/**
 * Empty texts drop out before the numbering, so ["A", "", "B"] gives two spans with the keys 0 and
 * 1, and no gap for the missing one.
 */
const Dots = ({ texts }: { texts: readonly string[] }) =>
  texts.filter(Boolean).map((text, i) => (
    <span key={i} className={css.dotted}>
      {text}
    </span>
  ));

interface CardProps {
  onTap?: () => void;
  children: ReactNode;
}

/**
 * Without `onTap` the card still swallows the tap, so the row around it doesn't open in its place.
 */
function Card({ onTap, children }: CardProps) {
  const tap = (event: MouseEvent) => {
    event.stopPropagation(); // the comment around it leads elsewhere
    onTap?.();
  };
  return (
    <button type="button" className={css.card} onClick={tap}>
      {children}
    </button>
  );
}

/** A line that ends in what the whole card leads to. */
const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <span className={css.line}>
    <span className={css.text}>{children}</span>
    {label}
    <SvgIcon name="resources/icons/arrow-right-in.svg" width={ppx(3)} height={ppx(6)} />
  </span>
);

const BookCard = ({ comment, onTap }: { comment: Comment; onTap?: () => void }) => (
  <Card onTap={onTap}>
    <span className={css.book}>
      <BookCover bookId={comment.bookId} width={42} />
      <span className={css.bookTexts}>
        <span className={css.bookName}>{comment.bookName}</span>
        <Line label="作品详情">
          <Dots texts={[comment.authorName, comment.bookStatusStr, comment.wordsCountStr]} />
        </Line>
      </span>
    </span>
  </Card>
);

/**
 * An empty name stays empty, so that no bare brackets show; "A" becomes "《A》".
 */
const titled = (name: string) => name && `《${name}》`;

interface CommentCardsProps {
  comment: Comment;
  fields: CommentFields;
  controller?: CommentController;
}

/** What a comment is about, as far as its page doesn't say it. */
export function CommentCards({ comment, fields, controller }: CommentCardsProps) {
  const { bookName, chapterName, roleName, bookListName, paragraphContent } = comment;
  // Needs both the field and a text, and serves below as condition and as content. A chapter
  // comment (type 5) without a paragraph text thus shows its chapter card alone, and with neither
  // of the two even the box around them is left out.
  const paragraph = fields.paragraphCard && paragraphContent && (
    <ParagraphExpanded text={paragraphContent} canExpand={fields.paragraphExpanded} onTap={controller?.onParagraph} />
  );
  return (
    <>
      {fields.bookCard && <BookCard comment={comment} onTap={controller?.onBook} />}
      {(fields.chapterCard || paragraph) && (
        <div className={css.chapter}>
          {paragraph}
          {fields.chapterCard && (
            <Card onTap={controller?.onChapter}>
              <Line label="原文">
                {titled(bookName)}
                {chapterName}
              </Line>
            </Card>
          )}
        </div>
      )}
      {fields.roleCard && (
        <Card onTap={controller?.onRole}>
          <Line label="角色详情">
            <Dots texts={[titled(bookName), roleName]} />
          </Line>
        </Card>
      )}
      {fields.booklistCard && (
        <Card onTap={controller?.onBookList}>
          <Line label="书单详情">{bookListName && `「${bookListName}」`}</Line>
        </Card>
      )}
    </>
  );
}
